import {View, type ViewProps} from 'react-native';
import {cn} from '../cn';

/** Stands where something is still loading. Its classes give it the outline of what comes. */
export const Skeleton = ({className, ...rest}: ViewProps) => (
  <View className={cn('rounded-md bg-neutral90 motion-safe:animate-pulse', className)} {...rest} />
);
