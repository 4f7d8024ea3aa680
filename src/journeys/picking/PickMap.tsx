import type {ReactNode} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {FillingMap} from '@/map/FillingMap';
import {LocationCardPreview} from '@/map/LocationCardPreview';
import {useLivePosition} from '@/map/useLivePosition';
import {MapPin} from '@/platform/map';
import {JOURNEY_FILTER} from '@/search/filtersSlice';
import {ResultFiltersProvider} from '@/search/ResultFiltersProvider';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {hasPosition} from '../map/coordinates';
import {JourneyPin} from '../map/JourneyPin';
import {MapPickLocationCard} from './MapPickLocationCard';
import {useKeyboardBottomOffset} from './useKeyboardBottomOffset';
import type {CurrentPick} from './usePick';

type Props = {
  pick: CurrentPick;
  /** Shown over the top of the map: a `CreateJourneyFilterBar`. */
  bar: ReactNode;
  /** The button at the bottom of the picked place's card. */
  action: ReactNode;
  /** Called after a long press on the map. */
  onPointPick?: () => void;
  /** Pins and lines on the map. */
  children?: ReactNode;
};

/** A map on which stops are picked, with a card for the one that is picked. */
export function PickMap({pick, bar, action, onPointPick, children}: Props) {
  const {top} = useSafeAreaInsets();
  useLivePosition();
  return (
    <>
      <FillingMap
        edgePadding={padding}
        onMapLongPress={(at) => {
          onPointPick?.();
          pick.pickPoint(at);
        }}
      >
        {children}
        <PickPin pick={pick} />
      </FillingMap>
      <View
        className="absolute inset-x-0 top-0 h-36 bg-linear-to-b from-white/90 to-white/0"
        style={{pointerEvents: 'none'}}
      />
      <View
        className="absolute inset-x-0 top-0"
        style={[pointerEventsBoxNone, {paddingTop: top + 10}]}
      >
        {bar}
      </View>
      <PickCard pick={pick} action={action} />
    </>
  );
}

const padding = {top: 20, right: 20, bottom: 20, left: 20};

/** The pin of the picked place, unless the map already has one for it. */
function PickPin({pick: {item, hasPin}}: {pick: CurrentPick}) {
  if (!item || hasPin || !hasPosition(item) || !item.latitude || !item.longitude) return null;
  return (
    <MapPin
      id="journey-pick"
      at={[item.longitude, item.latitude]}
      anchor="bottom"
      rank={900}
      onPress={ignore}
    >
      <JourneyPin item={item} size={46} />
    </MapPin>
  );
}

const ignore = () => {};

function PickCard({pick, action}: {pick: CurrentPick; action: ReactNode}) {
  const bottom = useKeyboardBottomOffset();
  const {markerId, place, point, name, setName, cityAndRegion, clear} = pick;
  return (
    <View className="absolute inset-x-0" style={[pointerEventsBoxNone, {bottom}]}>
      {point ? (
        <MapPickLocationCard
          coordinate={point}
          name={name}
          onNameChange={setName}
          onClose={clear}
          renderFooter={action}
          osmCityAndRegion={cityAndRegion}
        />
      ) : (
        <ResultFiltersProvider filterkey={JOURNEY_FILTER}>
          <LocationCardPreview
            poiId={markerId}
            placeInfo={place}
            source={DetailPageContainerSource.map}
            closePreview={clear}
            renderFooter={action}
          />
        </ResultFiltersProvider>
      )}
    </View>
  );
}
