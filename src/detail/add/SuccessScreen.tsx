import {View} from 'react-native';
import {useRoute, type RouteProp} from '@react-navigation/native';
import success from '@/assets/images/illustrations/success.png';
import type {Routes} from '@/core/navigation/routes';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import {requestReview} from '@/services/requestReview';
import {Button} from '@/ui/buttons/Button';
import {ResultPage} from './ResultPage';
import {useReturnToSite} from './results';

/** Thanks for a review or a photo. */
export function SuccessScreen() {
  const {
    title,
    text,
    poiName = '',
  } = useRoute<RouteProp<Routes, 'addReviewSuccessScreen'>>().params;
  const {formatMessage} = useIntl();
  const returnToSite = useReturnToSite();
  return (
    <ResultPage
      picture={success}
      title={formatMessage(title)}
      text={formatMessage(text, {poiName})}
    >
      <View className="items-end">
        <Button
          kind="ctaPrimary"
          shape="squircle"
          onPress={() => {
            // A good moment to ask for a rating of the app.
            requestReview();
            returnToSite();
          }}
        >
          {messageId('add-content.success-button')}
        </Button>
      </View>
    </ResultPage>
  );
}
