import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isDevelopmentBuild} from '@/core/configRegistry';
import {Stack} from '@/core/navigation/Stack';
import {IS_ANDROID} from '@/core/platformFlags';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {
  headerWithCloseButton,
  closeButton,
  CustomNavBackButton,
  defaultOptions,
  stackWithoutHeader,
} from '@/ui/headers';
import {ModalHeader} from '@/ui/ModalHeader';
import {PrivacyPermissionRequestScreen} from '../firstRun/PrivacyPermissionRequestScreen';
import {DeferredScreen} from './DeferredScreen';
import {TabbarNavigator} from './TabbarNavigator';

/** The outermost navigator. It contains the tabs, and all pages that cover them. */
export function RootStackNavigator() {
  const {formatMessage} = useIntl();
  const {top} = useSafeAreaInsets();
  return (
    <Stack.Navigator initialRouteName={NAVIGATORS.tab} screenOptions={stackWithoutHeader}>
      <Stack.Screen name={NAVIGATORS.tab} component={TabbarNavigator} />
      <Stack.Screen name={NAVIGATORS.routes} component={DeferredScreen} />
      <Stack.Screen name={SCREENS.onboarding} component={DeferredScreen} />
      <Stack.Screen
        name={SCREENS.privacyPermissionRequest}
        component={PrivacyPermissionRequestScreen}
      />
      <Stack.Screen name={NAVIGATORS.app} component={DeferredScreen} />
      <Stack.Screen name={NAVIGATORS.auth} component={DeferredScreen} />
      <Stack.Screen name={NAVIGATORS.menu} component={DeferredScreen} />
      <Stack.Screen name={SCREENS.poiDetails} component={DeferredScreen} />
      <Stack.Group screenOptions={{animation: 'fade'}}>
        <Stack.Screen name={SCREENS.poiDetailsLoadingScreen} component={DeferredScreen} />
        <Stack.Screen name={SCREENS.destinationLoadingScreen} component={DeferredScreen} />
      </Stack.Group>
      <Stack.Group screenOptions={{animation: 'slide_from_bottom'}}>
        <Stack.Screen name={SCREENS.reviewsModal} component={DeferredScreen} />
        <Stack.Screen name={SCREENS.poiPhotos} component={DeferredScreen} />
        <Stack.Screen name={SCREENS.viewPhoto} component={DeferredScreen} />
      </Stack.Group>
      <Stack.Screen name={NAVIGATORS.filters} component={DeferredScreen} />
      <Stack.Screen
        name={SCREENS.searchScreen}
        component={DeferredScreen}
        initialParams={{searchValue: ''}}
        options={{
          headerShown: true,
          title: formatMessage('home.sheet.header.title'),
          animation: 'slide_from_bottom',
          animationDuration: 400,
        }}
      />
      <Stack.Screen
        name={SCREENS.chooseOnMap}
        component={DeferredScreen}
        options={{...headerWithCloseButton, title: formatMessage('journeys.chooseOnMap.title')}}
      />
      <Stack.Screen
        name={SCREENS.profile}
        component={DeferredScreen}
        options={defaultOptions('app.main-menu.account')}
      />
      <Stack.Screen
        name={SCREENS.account}
        component={DeferredScreen}
        options={defaultOptions('app.main-menu.account')}
      />
      <Stack.Screen
        name={SCREENS.publicProfile}
        component={DeferredScreen}
        options={defaultOptions('profile.privacy.public.description.title')}
      />
      <Stack.Screen
        name={SCREENS.poiBooking}
        component={DeferredScreen}
        options={{title: formatMessage('poi.booking.bookCTA')}}
      />
      {isDevelopmentBuild() && (
        <Stack.Screen name="developmentNavigator" component={DeferredScreen} />
      )}
      <Stack.Group screenOptions={{presentation: 'modal'}}>
        <Stack.Screen name={SCREENS.webViewModal} component={DeferredScreen} />
        <Stack.Screen name={SCREENS.editLocation} component={DeferredScreen} />
        <Stack.Screen
          name={SCREENS.showOnMap}
          component={DeferredScreen}
          options={headerWithCloseButton}
        />
        <Stack.Screen
          name={SCREENS.favoriteListPicker}
          component={DeferredScreen}
          options={{
            headerShown: true,
            header: ({back}) => (
              <ModalHeader
                title={formatMessage('app.main-menu.favourites')}
                headerRight={<CustomNavBackButton type="x" canGoBack={!!back} />}
              />
            ),
            contentStyle: IS_ANDROID && {paddingTop: top, backgroundColor: 'white'},
          }}
        />
        <Stack.Screen
          name={SCREENS.addOrEditFavoriteList}
          component={DeferredScreen}
          options={{
            headerShown: true,
            title: '',
            headerLeft: () => null,
            headerRight: (props) => <View className="mt-2">{closeButton(props)}</View>,
          }}
        />
      </Stack.Group>
    </Stack.Navigator>
  );
}
