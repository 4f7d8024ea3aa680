import {GestureHandlerRootView} from 'react-native-gesture-handler';
import type {GestureRootProps} from './types';

export const GestureRoot = (props: GestureRootProps) => <GestureHandlerRootView {...props} />;
