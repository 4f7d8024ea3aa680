import {useNavigation} from '@react-navigation/native';
import {useIsOffline, useIsOfflineDespiteConnection} from '@/core/network/useNetworkInfo';
import {SCREENS} from '@/core/screens';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {useFavorites} from '@/locations/favourites/useFavorites';
import {useStoredPhoto} from '@/offline/useCoverPhotoImageByPoi';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {SingleViewSlider} from '@/ui/media/SingleViewSlider';
import {useShareLocation} from '../useShareLocation';

type Props = {
  onBackPressed: () => void;
  /** Offered where there are no photos yet. */
  onHandleAddPhotoPressed?: () => void;
};

/** The photos at the top of a site's page. */
export function DetailsPagePhotosContainer(props: Props) {
  const isOffline = useIsOffline();
  // After a failed request, the page shows the record that is stored on the phone.
  const isStored = !useLocationBySitecodeParam().poiV2;
  return isOffline || isStored ? (
    <OfflineDetailsPagePhotosContainer {...props} />
  ) : (
    <DetailsPagePhotosContainerOnline {...props} />
  );
}

/** All others are on the photos screen. */
const MAX_PHOTOS = 5;

function DetailsPagePhotosContainerOnline({onBackPressed, onHandleAddPhotoPressed}: Props) {
  const {poiV1, poiV2} = useLocationBySitecodeParam();
  const {navigate} = useNavigation();
  const {isFavorite, openFavoritePicker} = useFavorites();
  const {logEvent} = useAnalytics();
  const share = useShareLocation();
  const sitecode = poiV2?.siteCode ?? '';
  const openPhotos = (slideIndex?: number) =>
    poiV1?.id && navigate(SCREENS.poiPhotos, {poiId: poiV1.id, sitecode, slideIndex});
  return (
    <SingleViewSlider
      photos={poiV2?.photos?.items?.slice(0, MAX_PHOTOS) ?? []}
      emptyText="locationhero.body"
      onHandlePressImage={(_, index) => openPhotos(index)}
      onHandleAddPhotoPressed={onHandleAddPhotoPressed}
      totalItemsCount={poiV2?.photos?.total}
      isFav={isFavorite(sitecode)}
      onBack={onBackPressed}
      onHandleSharePressed={share}
      onHeartClick={() => openFavoritePicker(sitecode)}
      onSeeAllPress={() => {
        logEvent(ANALYTICS_EVENT.SHOW_ALL_PHOTOS, {sitecode});
        openPhotos();
      }}
    />
  );
}

/** With a connection, offline mode shows the photos of the site's record, too. */
function OfflineDetailsPagePhotosContainer({onBackPressed}: Props) {
  const {poiV1, poiV2} = useLocationBySitecodeParam();
  const isConnected = useIsOfflineDespiteConnection();
  const url = useStoredPhoto(poiV1?.id);
  const photos = poiV2?.photos?.items ?? [];
  return (
    <SingleViewSlider
      photos={isConnected ? photos.slice(0, MAX_PHOTOS) : []}
      offlinePhotos={url ? [{url}] : []}
      // Only the record from the network tells whether the site has photos.
      emptyText={poiV2 && !photos.length ? 'locationhero.body' : undefined}
      onBack={onBackPressed}
    />
  );
}
