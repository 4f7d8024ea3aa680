import {View} from 'react-native';
import type {GestureRootProps} from './types';

/** In browsers gestures work without a special root view. */
export const GestureRoot = (props: GestureRootProps) => <View className="flex-1" {...props} />;
