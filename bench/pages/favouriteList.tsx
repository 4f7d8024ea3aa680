import '../../src/global.css';
import {useEffect, useState} from 'react';
import {registerRootComponent} from 'expo';
import {FlatList, View} from 'react-native';
import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import type {LocationDetailed} from '@/api/search/types.gen';
import {setUpClients} from '@/api/clients';
import {AppProviders} from '@/app/AppProviders';
import {createStore} from '@/app/store';
import {initialize} from '@/core/appActions';
import {FavoritesListDetailsScreen} from '@/favourites/FavoritesListDetailsScreen';
import {useFavoritesLists} from '@/favourites/useFavoritesLists';
import {IntlProvider} from '@/i18n/IntlProvider';
import messages from '@/i18n/messages/en';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {FoundLocationCard} from '@/locations/cards/FoundLocationCard';
import {cardListProps} from '@/ui/rows/cardListProps';

const LIST = 'long';
let locations: readonly LocationDetailed[] = [];

/** Fetches the list in advance, so that the backend's time isn't measured. */
function Start() {
  const found = useFavoritesLists(LIST).locations;
  useEffect(() => {
    locations = found;
    Object.assign(window, {isReady: found.length > 0});
  }, [found]);
  return null;
}

const Cards = () => (
  <FlatList
    {...cardListProps}
    data={locations}
    keyExtractor={({id}) => id}
    renderItem={({item}) => (
      <View className="px-3 pb-3">
        <FoundLocationCard location={item} source={DetailPageContainerSource.favoritesList} />
      </View>
    )}
  />
);

type Screens = Record<'start' | 'list' | 'cards', object | undefined>;
const Stack = createNativeStackNavigator<Screens>();
const navigation = createNavigationContainerRef<Screens>();
const show = (name: keyof Screens) => navigation.navigate(name, {favList: {id: LIST}});
Object.assign(window, {show, hide: () => navigation.goBack()});

document.getElementById('splash')?.remove();
setUpClients();
registerRootComponent(() => {
  const [{store}] = useState(createStore);
  useEffect(() => void store.dispatch(initialize()), [store]);
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <NavigationContainer ref={navigation}>
          <IntlProvider locale="en" messages={messages}>
            <AppProviders>
              <Stack.Navigator screenOptions={{headerShown: false, animation: 'none'}}>
                <Stack.Screen name="start" component={Start} />
                <Stack.Screen name="list" component={FavoritesListDetailsScreen} />
                <Stack.Screen name="cards" component={Cards} />
              </Stack.Navigator>
            </AppProviders>
          </IntlProvider>
        </NavigationContainer>
      </Provider>
    </SafeAreaProvider>
  );
});
