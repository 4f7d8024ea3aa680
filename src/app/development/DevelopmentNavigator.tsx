import {View} from 'react-native';
import {withGuards, onlineGuard} from '@/core/navigation/guards';
import type {NestedRoute} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/Stack';
import {defaultOptions} from '@/ui/headers';
import {Text} from '@/ui/designSystem/Text';
import {Gallery} from '@/ui/development/Gallery';
import {DevelopmentScreen} from './DevelopmentScreen';
import {MapScreen} from './MapScreen';
import {OfflineScreen} from './offline/OfflineScreen';

declare module '@/core/screens' {
  interface RouteParams {
    developmentNavigator: NestedRoute;
    developmentScreen: undefined;
    /** Without `page`, it shows the list of all pages. */
    developmentGalleryScreen: {page: string} | undefined;
    developmentOnlineScreen: undefined;
    developmentOfflineScreen: undefined;
    developmentMapScreen: undefined;
    developmentFailingScreen: undefined;
  }
}

/** Pages for developers. Their texts are only in English. */
export function DevelopmentNavigator() {
  return (
    <Stack.Navigator screenOptions={defaultOptions()}>
      <Stack.Screen
        name="developmentScreen"
        component={DevelopmentScreen}
        options={{headerTitle: 'Development'}}
      />
      <Stack.Screen
        name="developmentGalleryScreen"
        component={Gallery}
        options={({route}) => ({headerTitle: route.params?.page ?? 'Gallery'})}
      />
      <Stack.Screen
        name="developmentOnlineScreen"
        component={OnlineScreen}
        options={{headerTitle: 'Needs the network'}}
      />
      <Stack.Screen
        name="developmentOfflineScreen"
        component={OfflineScreen}
        options={{headerTitle: 'Offline'}}
      />
      <Stack.Screen
        name="developmentMapScreen"
        component={MapScreen}
        options={{headerTitle: 'Map'}}
      />
      <Stack.Screen name="developmentFailingScreen" component={FailingScreen} />
    </Stack.Navigator>
  );
}

const OnlineScreen = withGuards(onlineGuard())(() => (
  <View className="flex-1 items-center bg-white p-4">
    <Text>The app is online.</Text>
  </View>
));

function FailingScreen(): never {
  throw new Error('This screen fails on purpose.');
}
