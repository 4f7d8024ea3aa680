import {View} from 'react-native';
import {Skeleton} from '@/ui/designSystem/Skeleton';

/** Shown instead of `SharedFavoriteDetailInfo` while a shared list loads. */
export const SharedInfoSkeleton = () => (
  <View className="gap-4 bg-white px-4 pt-3 pb-4 tr-shadow-xs">
    <View className="gap-3">
      <Skeleton className="h-7 w-2/3" />
      <Skeleton className="h-4 w-24" />
    </View>
    <View className="flex-row items-center gap-3">
      <Skeleton className="size-10 rounded-full" />
      <Skeleton className="h-4 w-32" />
    </View>
    <Skeleton className="h-10 w-full" />
  </View>
);
