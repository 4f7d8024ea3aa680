import {useIsFocused, useNavigation, usePreventRemove} from '@react-navigation/native';
import {useIntl} from '@/i18n/IntlProvider';
import {alert} from '@/platform/dialogs';

type Options = {
  /** Something would be lost. */
  isNeeded: boolean;
  onStay?: () => void;
  onLeave?: () => void;
};

/**
 * Asks before a journey in the making is given up, whichever way the traveller goes back. Screens
 * that lie above this one may take it away without a question.
 */
export function useAskBeforeLeaving({isNeeded, onStay, onLeave}: Options) {
  const navigation = useNavigation();
  const {formatMessage} = useIntl();
  const isFocused = useIsFocused();
  usePreventRemove(isNeeded && isFocused, ({data: {action}}) =>
    alert(
      formatMessage('general.message.confirm.title'),
      formatMessage('journeys.create.closeConfirmMessage'),
      [
        {text: formatMessage('general.button.cancel'), style: 'cancel', onPress: onStay},
        {
          text: formatMessage('general.button.close'),
          style: 'destructive',
          onPress: () => {
            onLeave?.();
            navigation.dispatch(action);
          },
        },
      ],
    ),
  );
}
