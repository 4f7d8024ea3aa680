import {memo, useRef} from 'react';
import {View} from 'react-native';
import type Animated from 'react-native-reanimated';
import {useAnimatedRef, useScrollOffset} from 'react-native-reanimated';
import {useNavigation} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {Poi} from '@/api/apiV1/types.gen';
import type {LocationResponse} from '@/api/apiV2/types.gen';
import {useBookingData} from '@/bookings/bookingChannels';
import {Footer} from '@/bookings/Footer';
import {InputsBlock} from '@/bookings/InputsBlock';
import {SCREENS} from '@/core/screens';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import type {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {LocationRecordsProvider} from '@/locations/records/locationRecords';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {AfterFirstRender} from '@/ui/AfterFirstRender';
import {AnimatedScrollView} from '@/ui/overlays/AnimatedScrollView';
import type {BottomSheetHandle} from '@/ui/overlays/BottomSheet';
import {LoadingOrErrorPage} from '@/ui/LoadingOrErrorPage';
import {useAddPhoto} from '../add/useAddPhoto';
import {DetailsPageContact} from '../contact/DetailsPageContact';
import {Facilities} from '../facilities/Facilities';
import {DetailsPageInfoBlock} from '../info/DetailsPageInfoBlock';
import {DetailsPageIntroBlock} from '../intro/DetailsPageIntroBlock';
import {LocationsNearMe} from '../nearby/LocationsNearMe';
import {DetailsPagePhotosContainer} from '../photos/DetailsPagePhotosContainer';
import {DetailsPageReviews} from '../reviews/DetailsPageReviews';
import {SiteTitleAndUrl} from './SiteTitleAndUrl';
import {DetailPageHeader} from './DetailPageHeader';
import {ReportErrorRow} from './ReportErrorRow';
import {OpenedModalType, useDetailPageModal} from './useDetailPageModal';
import {useScrollToPrice} from './useScrollToPrice';
import {useLocationWithOfflineFallback} from './useLocationWithOfflineFallback';

type Props = {
  sitecode: string;
  source: DetailPageContainerSource;
  goBack: () => void;
};

export function DetailPageContainer({sitecode, source, goBack}: Props) {
  // Logged once for each site, even if `source` changes.
  const visit = {eventName: ANALYTICS_EVENT.DETAILVIEW, eventData: {sitecode, source}};
  useLogEventOnRender(visit, [sitecode]);
  const {poiV1, poiV2, isLoading, isMissing, retry} = useLocationWithOfflineFallback(sitecode);
  const {locale} = useIntl();
  const isLoggedIn = useIsLoggedIn();
  if (!poiV1) {
    return (
      <LoadingOrErrorPage
        goBack={goBack}
        retry={isLoading ? undefined : retry}
        finalError={isMissing ? 'host.error.location.notfound' : undefined}
      />
    );
  }

  // The key remounts the page for another site, language or login state, so it starts at the top.
  const key = [poiV1.id, locale, isLoggedIn].join();
  return (
    <LocationRecordsProvider {...{poiV1, poiV2}}>
      <Page key={key} {...{sitecode, goBack, poiV1, poiV2}} />
    </LocationRecordsProvider>
  );
}

type PageProps = Omit<Props, 'source'> & {poiV1: Poi; poiV2?: LocationResponse};

/** Memoised, because `SiteTitleAndUrl` changes the route's parameters in browsers. */
const Page = memo(function Page({sitecode, goBack, poiV1, poiV2}: PageProps) {
  const {isTravelBase, isCampspace, isProvidedExternally} = useBookingData(poiV1, poiV2);
  const {navigate} = useNavigation();
  const {top} = useSafeAreaInsets();
  const page = useAnimatedRef<Animated.ScrollView>();
  const calendarRef = useRef<BottomSheetHandle>(null);
  const scrollY = useScrollOffset(page);
  const {priceRef, scrollToPrice, scrollViewProps} = useScrollToPrice(page, scrollY);
  const {openModal, modal} = useDetailPageModal();
  const addPhoto = useAddPhoto(poiV1.id, sitecode);

  return (
    <View className="flex-1 bg-ui-surface-container">
      <View className="flex-1" style={{paddingTop: top}}>
        <AnimatedScrollView ref={page} contentContainerStyle={column} {...scrollViewProps}>
          {/* Each section reads the site itself, by `useLocationBySitecodeParam`. */}
          <DetailsPagePhotosContainer onBackPressed={goBack} onHandleAddPhotoPressed={addPhoto} />
          <DetailsPageIntroBlock
            handleReadMorePressed={() => openModal(OpenedModalType.READ_MORE_ABOUT_US)}
            onPoiTypeInfoPress={() => openModal(OpenedModalType.POI_TYPE_INFORMATION)}
          />
          {isTravelBase && !isCampspace && <InputsBlock calendarBottomSheetRef={calendarRef} />}
          <Facilities handleMoreInfoButtonPress={() => openModal(OpenedModalType.FACILITIES)} />
          {/* These sections start below the visible area, so they can render later. */}
          <AfterFirstRender>
            {!isProvidedExternally && <ReportErrorRow sitecode={sitecode} poiId={poiV1.id} />}
            <DetailsPageReviews />
            <DetailsPageContact isProvidedExternally={isProvidedExternally} />
            <DetailsPageInfoBlock
              priceRef={priceRef}
              handleGreenKeyPressed={() => openModal(OpenedModalType.GREENKEY_INFORMATION)}
            />
            {poiV2?.metaData?.showNearbyLocations && <LocationsNearMe />}
          </AfterFirstRender>
        </AnimatedScrollView>
      </View>
      {modal}
      <AfterFirstRender>
        <Footer
          onScroll={scrollToPrice}
          handleBooking={() =>
            navigate(SCREENS.poiBooking, {sitecode: poiV2?.siteCode || `${poiV1.sitecode}`})
          }
          onOpenCalendar={() => calendarRef.current?.present()}
        />
        <DetailPageHeader scrollY={scrollY} sitecode={sitecode} goBack={goBack} />
        <SiteTitleAndUrl />
      </AfterFirstRender>
    </View>
  );
});

const column = {gap: 12, padding: 12};
