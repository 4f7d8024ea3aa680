import {useMemo} from 'react';
import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {CamperRouteDetailsResponse} from '@/api/apiV1/types.gen';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {SingleViewSlider} from '@/ui/media/SingleViewSlider';
import {LoadingOrErrorPage} from '@/ui/LoadingOrErrorPage';
import {usePolylinesByRouteId} from '../data/usePolylinesByRouteId';
import {RouteDetailHeader} from '../page/RouteDetailHeader';
import {RouteMapCard} from '../page/RouteMapCard';
import {RoutePage} from '../page/RoutePage';
import {ScrollableTabBar} from '../page/ScrollableTabBar';
import {TAB, type TabEntry} from '../page/tabs';
import {useTabs} from '../page/useTabs';
import type {RouteId} from '../routesSlice';
import {TabContent} from './TabContent';
import {useAvailableRoute} from './useAvailableRoute';
import {useRouteMarkers} from './useRouteMarkers';
import {useShareRoute} from './useShareRoute';

const tabs: readonly TabEntry[] = [
  {identifier: TAB.OVERVIEW, label: 'detail.tabs.overview.title'},
  {identifier: TAB.DETAILS, label: 'detail.tabs.route-detail.title'},
  {identifier: TAB.SIGHTS, label: 'detail.tabs.sights.title'},
  {identifier: TAB.EXTRA, label: 'detail.tabs.extra.title'},
];

export function RouteDetailScreen({routeId}: {routeId: RouteId}) {
  const {goBack} = useNavigation();
  const {route, retry} = useAvailableRoute(routeId);
  return route ? (
    <Page route={route} routeId={routeId} />
  ) : (
    <LoadingOrErrorPage goBack={goBack} retry={retry} />
  );
}

type PageProps = {route: CamperRouteDetailsResponse; routeId: RouteId};

function Page({route, routeId}: PageProps) {
  const {selectedTab, onTabChange, scroll, bar} = useTabs(HEADER_HEIGHT);
  const share = useShareRoute(route);
  return (
    <RoutePage title={route.title} scroll={scroll} onShare={share}>
      <Hero route={route} routeId={routeId} onShare={share} />
      <RouteDetailHeader
        title={route.title}
        countries={route.countries}
        length={route.length}
        days={route.numberOfDays}
        stops={route.numberOfSights}
      />
      <View className="overflow-hidden rounded-[20px] bg-white">
        <ScrollableTabBar
          ref={bar}
          tabs={tabs}
          selectedTab={selectedTab}
          onTabChange={onTabChange}
        />
        <View className="p-4">
          <TabContent tab={selectedTab} route={route} routeId={routeId} jumpTo={onTabChange} />
        </View>
      </View>
    </RoutePage>
  );
}

/** The height of the header, which covers the top of a scrolled page. */
const HEADER_HEIGHT = 68;

function Hero({route, routeId, onShare}: PageProps & {onShare: () => void}) {
  const {navigate, goBack} = useNavigation();
  const {markers, sights} = useRouteMarkers(route);
  const [polylines] = usePolylinesByRouteId(routeId);
  const lines = useMemo(() => polylines?.map(({polyline}) => polyline), [polylines]);
  const photos = Array.isArray(route.photos) ? route.photos : [];
  const openMap = () => {
    if (!polylines) return;
    navigate('fullscreenMapScreen', {title: route.title, markers, sights, polylines});
  };
  return (
    <SingleViewSlider
      photos={photos}
      firstPositionView={
        <RouteMapCard edgePadding={edgePadding} polylines={lines} onPress={openMap} />
      }
      emptyText="locationhero.body"
      onBack={goBack}
      onHandleSharePressed={onShare}
      onHandlePressImage={(_, initialIndex) =>
        navigate(NAVIGATORS.app, {
          screen: SCREENS.imageCarousel,
          params: {images: photos, initialIndex},
        })
      }
    />
  );
}

const edgePadding = {top: 60, right: 0, bottom: 0, left: 0};
