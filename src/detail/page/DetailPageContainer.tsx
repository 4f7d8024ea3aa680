import {useEffect, useRef} from 'react';
import {ActivityIndicator, View} from 'react-native';
import Animated, {useAnimatedRef} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useBookingData} from '@/bookings/bookingChannels';
import {InputsBlock} from '@/bookings/InputsBlock';
import {useLocationBySitecode} from '@/locations/useLocationBySitecode';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import type {BottomSheetHandle} from '@/ui/overlays/BottomSheet';
import {StatusCard} from '@/ui/StatusCard';
import type {DetailPageContainerSource} from '@/locations/detailPageSource';

type Props = {
  sitecode: string;
  source: DetailPageContainerSource;
  /** Leaves the page. */
  goBack: () => void;
};

export function DetailPageContainer({sitecode, source, goBack}: Props) {
  const {poiV1, isLoading, error} = useLocationBySitecode(sitecode);
  const {logEvent} = useAnalytics();
  useEffect(() => {
    logEvent(ANALYTICS_EVENT.DETAILVIEW, {sitecode, source});
    // oxlint-disable-next-line react/exhaustive-deps -- a site counts once, whatever else changes
  }, [sitecode]);

  if (isLoading) {
    return (
      <View className="flex-1 items-center justify-center">
        <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
      </View>
    );
  }
  if (error || !poiV1) return <StatusCard type="error" title="error.general" />;
  return <Page key={poiV1.id} sitecode={sitecode} goBack={goBack} />;
}

type PageProps = Pick<Props, 'sitecode' | 'goBack'>;

function Page({sitecode}: PageProps) {
  const {poiV1, poiV2} = useLocationBySitecode(sitecode);
  const {isTravelBase, isCampspace} = useBookingData(poiV1, poiV2);
  const {top, bottom} = useSafeAreaInsets();
  const page = useAnimatedRef<Animated.ScrollView>();
  const calendar = useRef<BottomSheetHandle>(null);
  return (
    <View className="flex-1" style={{paddingTop: top, paddingBottom: bottom}}>
      <Animated.ScrollView
        ref={page}
        contentContainerStyle={column}
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
      >
        {/* Each section reads the site itself, by `useLocationBySitecodeParam`. */}
        {isTravelBase && !isCampspace && <InputsBlock calendarBottomSheetRef={calendar} />}
      </Animated.ScrollView>
    </View>
  );
}

/** Leaves room for the booking bar. */
const column = {gap: 12, padding: 12, paddingBottom: 90};
