import {ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Waiting} from '@/core/navigation/Waiting';
import {ExpandableText} from '@/ui/html/ExpandableText';
import {Heading} from '@/ui/text/Heading';
import type {RouteId} from '../routesSlice';
import {useAvailableRoute} from './useAvailableRoute';

export function RouteDetailScreen({routeId}: {routeId: RouteId}) {
  const route = useAvailableRoute(routeId);
  const {top} = useSafeAreaInsets();
  if (!route) return <Waiting />;
  return (
    <ScrollView className="flex-1 bg-neutral96" contentContainerStyle={{paddingTop: top}}>
      <View className="m-3 gap-3 rounded-[20px] bg-white p-4">
        <Heading size="h1" className="font-semibold">
          {route.title}
        </Heading>
        <ExpandableText content={route.description} />
      </View>
    </ScrollView>
  );
}
