import type {ReactElement, ReactNode} from 'react';
import type {NativeStackNavigationOptions} from '@react-navigation/native-stack';

type ScreenLayout = (screen: {
  options: NativeStackNavigationOptions;
  children: ReactNode;
}) => ReactElement;

/** Phones move their screens by themselves. */
export const slideIn: ScreenLayout | undefined = undefined;
