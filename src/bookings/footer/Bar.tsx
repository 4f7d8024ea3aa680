import type {ReactNode} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Skeleton} from '@/ui/designSystem/Skeleton';

/** Stays below the page while that scrolls. What stands in it keeps its own distance above, in a second line too. */
export function Bar({children}: {children: ReactNode}) {
  const {bottom} = useSafeAreaInsets();
  return (
    <View className="bg-white tr-shadow-up" style={{paddingBottom: bottom}}>
      <View className="min-h-[76px] flex-row items-center justify-between gap-3 px-4 pt-0.5 pb-3.5">
        {children}
      </View>
    </View>
  );
}

/** The outline of the bar until its prices are there. */
export const FooterSkeleton = () => (
  <Bar>
    <View className="mt-3 gap-2">
      <Skeleton className="h-3 w-[72px]" />
      <Skeleton className="h-5 w-32" />
    </View>
    <Skeleton className="mt-3 h-12 w-[148px] rounded-xl" />
  </Bar>
);
