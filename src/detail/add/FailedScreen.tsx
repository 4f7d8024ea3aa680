import {View} from 'react-native';
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import failed from '@/assets/images/illustrations/failed.png';
import type {Routes} from '@/core/navigation/routes';
import {useIntl} from '@/i18n/IntlProvider';
import {alert} from '@/platform/dialogs';
import {TRButton} from '@/ui/buttons/TRButton';
import {ResultPage} from './ResultPage';
import {useReturnToSite} from './results';

/** Shown when posting a review or a photo failed. The form below it keeps everything entered. */
export function FailedScreen() {
  const {
    title,
    titleValues = {},
    text,
    textValues = {},
    hasTryAgainButton = true,
    hasCancelConfirmation = true,
  } = useRoute<RouteProp<Routes, 'addReviewFailedScreen'>>().params;
  const {formatMessage} = useIntl();
  const {goBack} = useNavigation();
  const returnToSite = useReturnToSite();

  const confirm = () =>
    alert(
      formatMessage('add-review.failedModalTitle'),
      formatMessage('add-review.failedModalText'),
      [
        {
          text: formatMessage('add-review.failedModalOptionYes'),
          style: 'cancel',
          onPress: returnToSite,
        },
        {text: formatMessage('add-review.failedModalOptionNo')},
      ],
      {cancelable: false},
    );
  return (
    <ResultPage
      picture={failed}
      title={formatMessage(title, titleValues)}
      text={formatMessage(text, textValues)}
    >
      <View className="flex-row flex-wrap justify-between gap-3">
        {hasTryAgainButton && (
          <TRButton
            variant="CTA"
            title={formatMessage('add-review.failedButtonTryAgain')}
            onPress={goBack}
          />
        )}
        <TRButton
          variant="secondary"
          title={formatMessage('add-review.failedButtonClose')}
          onPress={hasCancelConfirmation ? confirm : returnToSite}
        />
      </View>
    </ResultPage>
  );
}
