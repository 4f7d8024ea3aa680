import {Stack} from '@/core/navigation/Stack';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {backButton} from '@/ui/headers';
import {AddPhotosScreen} from './add/AddPhotosScreen';
import {FailedScreen} from './add/FailedScreen';
import {SuccessScreen} from './add/SuccessScreen';

export function AddPhotosStackNavigator() {
  const title = useIntl().formatMessage('add-photos.title');
  return (
    <Stack.Navigator screenOptions={{headerShown: false, headerShadowVisible: false}}>
      <Stack.Screen
        name={SCREENS.addPhotos}
        component={AddPhotosScreen}
        options={{headerShown: true, title, headerLeft: backButton}}
      />
      <Stack.Screen name={SCREENS.addPhotosSuccess} component={SuccessScreen} />
      <Stack.Screen name={SCREENS.addPhotosFailed} component={FailedScreen} />
    </Stack.Navigator>
  );
}
