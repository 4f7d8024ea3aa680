import {Pressable, View} from 'react-native';
import map from '@/assets/images/layers/map.png';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {Icon} from '@/ui/Icon';
import {Picture} from '@/ui/media/Picture';
import {SingleViewSlider} from '@/ui/media/SingleViewSlider';
import {useGetMeJourneys} from '../data/useGetMeJourneys';
import {EditDetailsButton} from './EditDetailsButton';
import {useJourney} from './JourneyContext';
import {toEventData} from './toEventData';
import {useCoverUpload} from './useCoverUpload';
import {useMapPreview} from './useMapPreview';
import type {PageActions} from './usePageActions';

/** The cover of a journey, with the buttons for the whole journey. */
export function JourneyDetailsHero({actions}: {actions: PageActions}) {
  const {journey, editMode} = useJourney();
  const {id = '', coverPhotoUrl, stats} = journey;
  const canAddPhoto = useGetMeJourneys().isMyJourney(id) && !coverPhotoUrl;
  const {showPhotoOptions, isUploading} = useCoverUpload();
  return (
    <View>
      <SingleViewSlider
        photos={coverPhotoUrl ? [{url: coverPhotoUrl}] : []}
        emptyText="journey.hero-slider.empty"
        isLoading={isUploading}
        showEmptyAddPhotoIcon={canAddPhoto}
        onHandleAddPhotoPressed={canAddPhoto ? showPhotoOptions : undefined}
        onBack={actions.goBack}
        onHandleSharePressed={editMode ? undefined : actions.share}
        onHeartClick={editMode ? undefined : actions.toggleFavorite}
        isFav={actions.isFav}
        favoritesCount={stats?.totalFavorites ?? 0}
      />
      <MapTile />
      {editMode && <EditDetailsButton className="absolute top-4 right-4" />}
    </View>
  );
}

function MapTile() {
  const {journey} = useJourney();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const openMapPreview = useMapPreview();
  return (
    <Pressable
      role="button"
      aria-label={formatMessage('info.contact.see-in-map')}
      className="absolute right-3 bottom-3 size-[86px] items-center justify-center overflow-hidden rounded-[20px] border-2 border-white active:opacity-70"
      onPress={() => {
        logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_MINIMAP, toEventData(journey));
        openMapPreview();
      }}
    >
      <View className="absolute inset-0">
        <Picture source={map} />
      </View>
      <View className="size-10 items-center justify-center rounded-full bg-white tr-shadow-xs">
        <Icon name="map" size={20} />
      </View>
    </Pressable>
  );
}
