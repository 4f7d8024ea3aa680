import {useIsFocused, useNavigation, usePreventRemove} from '@react-navigation/native';
import {useConfirm} from '../data/useConfirm';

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
  const confirm = useConfirm();
  const isFocused = useIsFocused();
  usePreventRemove(isNeeded && isFocused, ({data: {action}}) =>
    confirm('journeys.create.closeConfirmMessage', {
      button: 'general.button.close',
      onConfirm: () => {
        onLeave?.();
        navigation.dispatch(action);
      },
      onCancel: onStay,
    }),
  );
}
