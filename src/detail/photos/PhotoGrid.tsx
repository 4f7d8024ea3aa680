import {useCallback, useEffect, useRef, useState} from 'react';
import {FlatList, useWindowDimensions, View} from 'react-native';
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {LocationResponse} from '@/api/apiV2/types.gen';
import {useBookingData} from '@/bookings/bookingChannels';
import type {MediaItem} from '@/core/mediaTypes';
import type {Routes} from '@/core/navigation/routes';
import {useNavigate} from '@/core/navigation/useNavigate';
import {IS_ANDROID} from '@/core/platformFlags';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {CarouselComponent} from '@/ui/media/CarouselComponent';
import {CustomModal, type CustomModalHandle} from '@/ui/overlays/CustomModal';
import {CustomButtonWithPlus} from './CustomButtonWithPlus';
import {PhotoCell} from './PhotoCell';

type Props = {poiId: number; site: LocationResponse};

const SIDE_PADDING = 20;
const GAP = 10;

/** Two photos in a row; each opens in a carousel over the grid. */
export function PhotoGrid({poiId, site}: Props) {
  const {items} = site.photos;
  const {top} = useSafeAreaInsets();
  const {goBack} = useNavigation();
  const {width} = useWindowDimensions();
  const {carousel, open} = useCarousel(items);
  const row = width - 2 * SIDE_PADDING;
  const {isProvidedExternally} = useBookingData(undefined, site);
  const isSingleInRow = (index: number) => index % 2 === 0 && index === items.length - 1;
  return (
    <View className="flex-1 bg-neutral96" style={{paddingTop: top + (IS_ANDROID ? 10 : 0)}}>
      <View className="mx-4 mb-2 flex-row items-center justify-between gap-4">
        {isProvidedExternally ? (
          <View />
        ) : (
          <AddPhotoButton poiId={poiId} sitecode={site.siteCode ?? ''} />
        )}
        <CloseButton onPress={goBack} />
      </View>
      <FlatList
        data={items}
        numColumns={2}
        keyExtractor={(_, index) => `${index}`}
        columnWrapperStyle={{gap: GAP}}
        contentContainerStyle={{gap: GAP, paddingHorizontal: SIDE_PADDING, paddingBottom: 30}}
        renderItem={({item, index}) => (
          <PhotoCell
            item={item}
            position={`${index + 1}/${items.length}`}
            width={isSingleInRow(index) ? row : (row - GAP) / 2}
            onPress={() => open(index)}
          />
        )}
      />
      {carousel}
    </View>
  );
}

function AddPhotoButton({poiId, sitecode}: {poiId: number; sitecode: string}) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const openForm = useNavigate(
    NAVIGATORS.app,
    {screen: NAVIGATORS.addPhotos, params: {screen: SCREENS.addPhotos, params: {poiId}}},
    [poiId],
  );
  return (
    <CustomButtonWithPlus
      icon="plus"
      title={formatMessage('edit-poi.dialog.add-photo')}
      onPress={() => {
        logEvent(ANALYTICS_EVENT.ADDPHOTO, {sitecode});
        openForm();
      }}
    />
  );
}

/** Opens automatically if the route has a `slideIndex`. */
function useCarousel(items: readonly (MediaItem | null)[]) {
  const {formatMessage} = useIntl();
  const modal = useRef<CustomModalHandle>(null);
  // `useNavigationParam` would treat the index of the first photo, 0, as absent.
  const {params} = useRoute<RouteProp<Routes, 'poiPhotosScreen'>>();
  const routeIndex = typeof params.slideIndex === 'number' ? params.slideIndex : undefined;
  useEffect(() => {
    if (routeIndex !== undefined) modal.current?.showModal();
  }, [params, routeIndex]);
  const [selection, setSelection] = useState({params, index: routeIndex});
  const open = (index: number) => {
    setSelection({params, index});
    modal.current?.showModal();
  };

  // If this function changed with each render, React would replace the button and lose its press.
  const ShowAllButton = useCallback(
    () => (
      <CustomButtonWithPlus
        icon="grid"
        title={formatMessage('poi.location.hero.showAll')}
        onPress={() => modal.current?.hideModal()}
      />
    ),
    [formatMessage],
  );

  const carousel = (
    <CustomModal
      ref={modal}
      aria-label={formatMessage('general.label.photo')}
      containerStyle={{paddingHorizontal: SIDE_PADDING}}
      headerButton={ShowAllButton}
    >
      <View className="mt-2 flex-1" style={{marginHorizontal: -SIDE_PADDING}}>
        <CarouselComponent
          images={items}
          selectedImageIndex={selection.params === params ? selection.index : routeIndex}
        />
      </View>
    </CustomModal>
  );
  return {carousel, open};
}
