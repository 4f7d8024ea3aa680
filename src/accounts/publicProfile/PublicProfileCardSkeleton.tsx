import {View} from 'react-native';
import {Skeleton} from '@/ui/designSystem/Skeleton';

export const PublicProfileCardSkeleton = () => (
  <View className="gap-6 rounded-[20px] bg-white px-4 py-6">
    <View className="items-center gap-3">
      <Skeleton className="size-16 rounded-full" />
      <Skeleton className="h-7 w-1/2" />
      <Skeleton className="h-5 w-3/4" />
    </View>
    <View className="h-px bg-ui-outline" />
    <View className="gap-3">
      {['w-2/3', 'w-full', 'w-full', 'w-full'].map((width, index) => (
        <Skeleton key={index} className={`h-5 ${width}`} />
      ))}
    </View>
  </View>
);
