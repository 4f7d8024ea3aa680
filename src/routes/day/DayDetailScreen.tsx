import {useMemo} from 'react';
import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {CamperRouteDay} from '@/api/apiV1/types.gen';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useIntl} from '@/i18n/IntlProvider';
import {MapProvider} from '@/map/MapContext';
import {pickCoordinate} from '@/map/geometry';
import {SingleViewSlider} from '@/ui/media/SingleViewSlider';
import {usePolylinesByRouteId} from '../data/usePolylinesByRouteId';
import {toSightMarkers, toRouteMarkers} from '../map/markers';
import {useMarkersOnMap} from '../map/useMarkersOnMap';
import {RouteDetailHeader} from '../page/RouteDetailHeader';
import {RouteMapCard} from '../page/RouteMapCard';
import {RoutePage} from '../page/RoutePage';
import {ScrollableTabBar} from '../page/ScrollableTabBar';
import {TAB, type TabEntry} from '../page/tabs';
import {useTabs} from '../page/useTabs';
import type {RouteId} from '../routesSlice';
import {DayDetailOverview} from './DayDetailOverview';

declare module '@/core/screens' {
  interface RouteParams {
    dayDetailScreen: Props;
  }
}

type Props = {day: CamperRouteDay; routeId: RouteId};

export function DayDetailScreen() {
  const day = useNavigationParam<CamperRouteDay>('day');
  const routeId = useNavigationParam<RouteId>('routeId');
  return (
    <MapProvider>
      {day && routeId && <DayDetailScreenView day={day} routeId={routeId} />}
    </MapProvider>
  );
}

function DayDetailScreenView({day, routeId}: Props) {
  const {formatMessage} = useIntl();
  const {goBack, navigate} = useNavigation();
  const {selectedTab, onTabChange, scroll, bar} = useTabs();
  const {markers, sights} = useDayOnMap(day);
  const polylines = useDayPolylines(routeId, day.id);
  const openMap = () =>
    navigate('fullscreenMapScreen', {
      title: day.title,
      markers,
      sights,
      polylines: polylines.map((polyline) => ({polyline})),
    });
  return (
    <RoutePage title={day.title} scroll={scroll} margin={14}>
      <SingleViewSlider
        onBack={goBack}
        firstPositionView={
          <RouteMapCard edgePadding={edgePadding} polylines={polylines} onPress={openMap} />
        }
      />
      <RouteDetailHeader
        title={day.title}
        subtitle={formatMessage('routes.details.tabs.details.day-item.number', {
          number: day.number,
        })}
        length={day.length}
        stops={day.numberOfSights}
      />
      <View className="overflow-hidden rounded-[20px] bg-white">
        <ScrollableTabBar
          ref={bar}
          inset={16}
          tabs={tabs}
          selectedTab={selectedTab}
          onTabChange={onTabChange}
        />
        <DayDetailOverview day={day} />
      </View>
    </RoutePage>
  );
}

const tabs: TabEntry[] = [{identifier: TAB.OVERVIEW, label: 'detail.tabs.overview.title'}];

const edgePadding = {top: 60, right: 20, bottom: 20, left: 20};

function useDayOnMap({id, number, waypoints, sights: all}: CamperRouteDay) {
  const shown = useMemo(() => {
    const sights = toSightMarkers(all, number);
    const markers = toRouteMarkers({id: `day-${id}`, waypoints, sights});
    return {sights, markers, frame: waypoints?.length ? waypoints.map(pickCoordinate) : markers};
  }, [id, number, waypoints, all]);
  useMarkersOnMap(shown.markers, shown.frame);
  return shown;
}

function useDayPolylines(routeId: RouteId, dayId: number) {
  const [lines] = usePolylinesByRouteId(routeId);
  return useMemo(
    () => lines?.filter(({id}) => id === dayId).map(({polyline}) => polyline) ?? [],
    [lines, dayId],
  );
}
