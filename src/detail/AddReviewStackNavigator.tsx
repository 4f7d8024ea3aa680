import {Stack} from '@/core/navigation/Stack';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {backButton, stackWithoutHeader} from '@/ui/headers';
import {AddReviewScreen} from './add/AddReviewScreen';
import {FailedScreen} from './add/FailedScreen';
import {SuccessScreen} from './add/SuccessScreen';

export function AddReviewStackNavigator() {
  const title = useIntl().formatMessage('add-review.title');
  return (
    <Stack.Navigator screenOptions={stackWithoutHeader}>
      <Stack.Screen
        name={SCREENS.addReview}
        component={AddReviewScreen}
        options={{headerShown: true, title, headerLeft: backButton}}
      />
      <Stack.Screen name={SCREENS.addReviewSuccess} component={SuccessScreen} />
      <Stack.Screen name={SCREENS.addReviewFailed} component={FailedScreen} />
    </Stack.Navigator>
  );
}
