import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {alert} from '@/platform/dialogs';

type Options = {
  /** The label of the button that confirms. */
  button?: MessageId;
  onConfirm: () => void;
  onCancel?: () => void;
};

/** Asks for confirmation before something is deleted or lost. */
export function useConfirm() {
  const {formatMessage} = useIntl();
  return useStableCallback(
    (message: MessageId, {button = 'general.button.delete', onConfirm, onCancel}: Options) =>
      alert(formatMessage('general.message.confirm.title'), formatMessage(message), [
        {text: formatMessage('general.button.cancel'), style: 'cancel', onPress: onCancel},
        {text: formatMessage(button), style: 'destructive', onPress: onConfirm},
      ]),
  );
}
