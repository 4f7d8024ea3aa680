import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {useRoute, type RouteProp} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {Routes} from '@/core/navigation/routes';
import {useIntl} from '@/i18n/IntlProvider';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {CARD_HEIGHT} from '@/map/CardOverMap';
import {FillingMap} from '@/map/FillingMap';
import {LocationCardPreview} from '@/map/LocationCardPreview';
import {useLivePosition} from '@/map/useLivePosition';
import {TRButton} from '@/ui/buttons/TRButton';
import {Icon} from '@/ui/Icon';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {colors} from '@/ui/theme/tokens';
import {useChooseOnMapPreviewStore} from '../chooseOnMapPreview';
import {getCoordinateKey} from '../coordinates';
import {Controls} from './Controls';
import {CurrentJourneyOverlay} from './CurrentJourneyOverlay';
import {useAddPlace} from './useAddPlace';
import {usePlaceUnderPin} from './usePlaceUnderPin';

export function ChooseOnMapView() {
  const {params = {}} = useRoute<RouteProp<Routes, 'chooseOnMapScreen'>>();
  const isForJourney = !!params.source?.startsWith('journey_');
  const {formatMessage} = useIntl();
  const {bottom} = useSafeAreaInsets();
  const {place, choose, clear, isLoading} = usePlaceUnderPin(isForJourney);
  const {add, isAdding} = useAddPlace(params);
  const [cardHeight, setCardHeight] = useState(CARD_HEIGHT);
  useLivePosition();
  useEffect(() => useChooseOnMapPreviewStore.getState().clearPreview, []);

  const isInJourney = !!place && !!params.existingCoordinateKeys?.includes(keyOf(place.location));
  return (
    <View className="flex-1">
      <View className="flex-1">
        <FillingMap edgePadding={padding}>{isForJourney && <CurrentJourneyOverlay />}</FillingMap>
        <CentrePin />
      </View>
      <Controls isForJourney={isForJourney} cardHeight={place && cardHeight}>
        {!place && (
          <TRButton
            variant="CTARounded"
            title={formatMessage('journeys.chooseOnMap.selectDestination')}
            disabled={isLoading}
            className="flex-1"
            onPress={choose}
          />
        )}
      </Controls>
      <View className="absolute inset-x-0" style={[pointerEventsBoxNone, {bottom}]}>
        <LocationCardPreview
          placeInfo={place}
          source={DetailPageContainerSource.map}
          closePreview={clear}
          onHeightChange={setCardHeight}
          renderFooter={
            <TRButton
              variant="CTARounded"
              iconLeading="plus"
              title={formatMessage('journeys.create.addToJourney')}
              disabled={isLoading || isAdding || isInJourney}
              className="mt-3"
              onPress={() => place && void add(place)}
            />
          }
        />
      </View>
    </View>
  );
}

const padding = {top: 20, right: 20, bottom: 20, left: 20};

const keyOf = ({lat, lon}: {lat: number; lon: number}) =>
  getCoordinateKey({latitude: lat, longitude: lon});

/** The tip of the pin is exactly in the centre of the map. */
const CentrePin = () => (
  <View
    className="absolute inset-0 items-center justify-center"
    style={{pointerEvents: 'none', paddingBottom: PIN_SIZE}}
  >
    <Icon name="mapPin" size={PIN_SIZE} fill={colors['brand-tr-orange']} />
  </View>
);

const PIN_SIZE = 44;
