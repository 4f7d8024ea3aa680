import type {ReactNode} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Skeleton} from '@/ui/designSystem/Skeleton';

/** Stays below the scrolling page. Children need their own top margin, because they can wrap. */
export function BookingBar({children}: {children: ReactNode}) {
  const {bottom} = useSafeAreaInsets();
  return (
    <View className="bg-white tr-shadow-up" style={{paddingBottom: bottom}}>
      <View className="min-h-[76px] flex-row flex-wrap items-center justify-between gap-3 px-4 pt-0.5 pb-3.5">
        {children}
      </View>
    </View>
  );
}

export const FooterSkeleton = () => (
  <BookingBar>
    <View className="mt-3 gap-2">
      <Skeleton className="h-3 w-[72px]" />
      <Skeleton className="h-5 w-32" />
    </View>
    <Skeleton className="mt-3 h-12 w-[148px] rounded-xl" />
  </BookingBar>
);
