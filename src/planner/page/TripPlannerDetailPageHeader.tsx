import {StatusBar, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIntl} from '@/i18n/IntlProvider';
import {formatDistanceToKm} from '@/locations/places/formatDistanceToKm';
import {MapListToggle} from '@/search/MapListToggle';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {CustomNavBackButton} from '@/ui/headers';
import type {RouteplannerState} from '../routeplannerSlice';

type Props = Pick<RouteplannerState, 'waypoints' | 'routes'> & {
  /** Undefined until the search has finished. */
  suggestionsCount?: number;
  mapIsActive: boolean;
  setMapIsActive: (isActive: boolean) => void;
  addShadow: boolean;
};

/** Shows the start and end of a trip, its length, and the number of sites along it. */
export function TripPlannerDetailPageHeader({
  waypoints: {start, end},
  routes,
  suggestionsCount,
  mapIsActive,
  setMapIsActive,
  addShadow,
}: Props) {
  const {top} = useSafeAreaInsets();
  const {formatCount, formatNumber} = useIntl();
  const route = routes.at(0);
  const length = route && `${formatNumber(formatDistanceToKm(route.distance))} KM`;
  const count =
    suggestionsCount !== undefined && formatCount('favorites.locations-count', suggestionsCount);
  return (
    <View
      className={cn(
        'z-10 flex-row items-center gap-3 bg-white px-4',
        addShadow && 'shadow-[0_6px_6px_rgba(0,0,0,0.15)]',
      )}
      style={{height: 80 + top, paddingTop: top}}
    >
      <StatusBar barStyle="dark-content" />
      <CustomNavBackButton type="arrow" canGoBack />
      <View className="flex-1 items-center">
        <Text size="lg" weight="semibold" numberOfLines={1}>
          {`${start?.title ?? ''} - ${end?.title ?? ''}`}
        </Text>
        <Text size="sm" color="secondary" numberOfLines={1}>
          {/* Until something is known, the space keeps the title in its place. */}
          {[length, count].filter(Boolean).join(' - ') || ' '}
        </Text>
      </View>
      <MapListToggle
        variant="dark"
        noText
        showMap={mapIsActive}
        onPress={() => setMapIsActive(!mapIsActive)}
      />
    </View>
  );
}
