import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useStackScreens} from '@/core/navigation/screenTable';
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

/** The outermost navigator. It contains the tabs, and all pages that cover them. */
export function RootStackNavigator() {
  const {formatMessage} = useIntl();
  const {top} = useSafeAreaInsets();
  const screen = useStackScreens();
  return (
    <Stack.Navigator initialRouteName={NAVIGATORS.tab} screenOptions={stackWithoutHeader}>
      {screen(NAVIGATORS.tab)}
      {screen(NAVIGATORS.routes)}
      {screen(SCREENS.onboarding)}
      {screen(SCREENS.privacyPermissionRequest)}
      {screen(NAVIGATORS.app)}
      {screen(NAVIGATORS.auth)}
      {screen(NAVIGATORS.menu)}
      {screen(SCREENS.poiDetails)}
      {screen(SCREENS.poiDetailsLoadingScreen, {animation: 'fade'})}
      {screen(SCREENS.destinationLoadingScreen, {animation: 'fade'})}
      {screen(SCREENS.reviewsModal, {animation: 'slide_from_bottom'})}
      {screen(SCREENS.poiPhotos, {animation: 'slide_from_bottom'})}
      {screen(SCREENS.viewPhoto, {animation: 'slide_from_bottom'})}
      {screen(NAVIGATORS.filters)}
      {screen(
        SCREENS.searchScreen,
        {
          headerShown: true,
          title: formatMessage('home.sheet.header.title'),
          animation: 'slide_from_bottom',
          animationDuration: 400,
        },
        {searchValue: ''},
      )}
      {screen(SCREENS.chooseOnMap, {
        ...headerWithCloseButton,
        title: formatMessage('journeys.chooseOnMap.title'),
      })}
      {screen(SCREENS.profile, defaultOptions('app.main-menu.account'))}
      {screen(SCREENS.account, defaultOptions('app.main-menu.account'))}
      {screen(SCREENS.publicProfile, defaultOptions('profile.privacy.public.description.title'))}
      {screen(SCREENS.poiBooking, {title: formatMessage('poi.booking.bookCTA')})}
      {screen('developmentNavigator')}
      <Stack.Group screenOptions={{presentation: 'modal'}}>
        {screen(SCREENS.webViewModal)}
        {screen(SCREENS.editLocation)}
        {screen(SCREENS.showOnMap, headerWithCloseButton)}
        {screen(SCREENS.favoriteListPicker, {
          headerShown: true,
          header: ({back}) => (
            <ModalHeader
              title={formatMessage('app.main-menu.favourites')}
              headerRight={<CustomNavBackButton type="x" canGoBack={!!back} />}
            />
          ),
          contentStyle: IS_ANDROID && {paddingTop: top, backgroundColor: 'white'},
        })}
        {screen(SCREENS.addOrEditFavoriteList, {
          headerShown: true,
          title: '',
          headerLeft: () => null,
          headerRight: (props) => <View className="mt-2">{closeButton(props)}</View>,
        })}
      </Stack.Group>
    </Stack.Navigator>
  );
}
