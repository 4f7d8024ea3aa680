import type {ComponentProps} from 'react';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import type {Routes} from './routes';
import {slideIn} from './slideIn';

const {Navigator, Screen, Group} = createNativeStackNavigator<Routes>();

/** Use it for every stack of screens: it adds the transitions that browsers lack. */
export const Stack = {
  Navigator: (props: ComponentProps<typeof Navigator>) => (
    <Navigator screenLayout={slideIn} {...props} />
  ),
  Screen,
  Group,
};
