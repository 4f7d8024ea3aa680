import {View, type ViewProps} from 'react-native';
import {cn} from '../cn';

/** A placeholder for content that is loading. Its class names give it the shape of that content. */
export const Skeleton = ({className, ...rest}: ViewProps) => (
  <View className={cn('rounded-md bg-neutral90 motion-safe:animate-pulse', className)} {...rest} />
);
