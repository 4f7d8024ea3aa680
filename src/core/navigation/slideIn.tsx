import type {ReactElement, ReactNode} from 'react';
import type {NativeStackNavigationOptions} from '@react-navigation/native-stack';

type ScreenLayout = (screen: {
  options: NativeStackNavigationOptions;
  children: ReactNode;
}) => ReactElement;

/** On phones the native stack animates the screens. */
export const slideIn: ScreenLayout | undefined = undefined;
