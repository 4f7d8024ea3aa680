import {View} from 'react-native';
import {Skeleton} from '@/ui/designSystem/Skeleton';

export const LocationCardSkeleton = () => (
  <View className="flex-row gap-3 rounded-[20px] bg-white p-2 tr-shadow">
    <Skeleton className="size-[120px] rounded-xl" />
    <View className="flex-1 justify-between py-1">
      <Skeleton className="h-4 w-3/4" />
      <Skeleton className="h-3 w-1/2" />
      <Skeleton className="h-3 w-1/3" />
      <Skeleton className="h-3 w-2/5" />
      <Skeleton className="h-6 w-full" />
    </View>
  </View>
);
