import {useWindowDimensions, View} from 'react-native';
import type {CamperRouteDetailsResponse} from '@/api/apiV1/types.gen';
import {HTMLText} from '@/ui/html/HTMLText';
import {TAB, type Tab} from '../page/tabs';
import {SightRow} from '../rows/SightRow';
import type {RouteId} from '../routesSlice';
import {DayRow} from './DayRow';
import {RouteDetailsOverview} from './RouteDetailsOverview';

type Props = {
  tab: Tab;
  route: CamperRouteDetailsResponse;
  routeId: RouteId;
  jumpTo: (tab: Tab) => void;
};

export function TabContent({tab, route, routeId, jumpTo}: Props) {
  const {width} = useWindowDimensions();
  const {days = []} = route;
  switch (tab) {
    case TAB.OVERVIEW:
      return (
        <RouteDetailsOverview route={route} handleMoreRouteDetails={() => jumpTo(TAB.DETAILS)} />
      );
    case TAB.DETAILS:
      return (
        <View className="gap-4">
          {days.map((day) => (
            <DayRow key={day.id} day={day} routeId={routeId} />
          ))}
        </View>
      );
    case TAB.SIGHTS:
      return (
        <View className="gap-4">
          {days.flatMap(({number, sights = []}) =>
            sights.map((sight) => <SightRow key={sight.id} sight={sight} dayNumber={number} />),
          )}
        </View>
      );
    case TAB.EXTRA:
      return <HTMLText text={route.extra ?? ''} preferredWidth={width - 40} />;
  }
}
