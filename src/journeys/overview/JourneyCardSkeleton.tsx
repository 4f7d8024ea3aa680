import {View} from 'react-native';
import {cn} from '@/ui/cn';
import {Skeleton} from '@/ui/designSystem/Skeleton';

const JourneyCardSkeleton = () => (
  <View className="overflow-hidden rounded-[20px] bg-white tr-shadow">
    <Skeleton className="aspect-[3/2] w-full rounded-none" />
    <View className="gap-3 p-4">
      <Skeleton className="h-5 w-3/4" />
      <Skeleton className="h-4 w-1/2" />
      <Skeleton className="h-4 w-2/3" />
      <Skeleton className="h-4 w-1/3" />
      <Skeleton className="h-9 w-32 rounded-full" />
    </View>
  </View>
);

export const JourneyCardSkeletons = ({className}: {className?: string}) => (
  <View className={cn('gap-3', className)}>
    {[1, 2, 3].map((card) => (
      <JourneyCardSkeleton key={card} />
    ))}
  </View>
);
