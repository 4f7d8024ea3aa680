import type {ComponentProps} from 'react';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import type {Routes} from './routes';
import {slideIn} from './slideIn';

const {Navigator, Screen, Group} = createNativeStackNavigator<Routes>();

/** What stacks of screens are made of. Their screens come and go alike on phones and in browsers. */
export const Stack = {
  Navigator: (props: ComponentProps<typeof Navigator>) => (
    <Navigator screenLayout={slideIn} {...props} />
  ),
  Screen,
  Group,
};
