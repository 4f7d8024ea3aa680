import {View} from 'react-native';
import type {GestureRootProps} from './types';

/** Browsers feel gestures everywhere. */
export const GestureRoot = (props: GestureRootProps) => <View className="flex-1" {...props} />;
