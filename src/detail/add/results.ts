import {StackActions, useNavigation} from '@react-navigation/native';
import type {NavigationHandle} from '@/core/navigation/nestedNavigators';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {alert} from '@/platform/dialogs';

type Values = Readonly<Record<string, string | number>>;

type Success = {
  title: MessageId;
  text: MessageId;
  /** The `{poiName}` in the text. */
  poiName?: string;
  /** The site to return to. Without it, the traveller returns to the page that is already open. */
  sitecode?: string;
};
type Failure = {
  title: MessageId;
  text: MessageId;
  titleValues?: Values;
  textValues?: Values;
  /** True by default, like `hasCancelConfirmation`. */
  hasTryAgainButton?: boolean;
  hasCancelConfirmation?: boolean;
  sitecode?: string;
};

declare module '@/core/screens' {
  interface RouteParams {
    addReviewSuccessScreen: Success;
    addPhotosSuccessScreen: Success;
    addReviewFailedScreen: Failure;
    addPhotosFailedScreen: Failure;
  }
}

/** Shows the result on its own screen, or in a dialog if the traveller has left the form. */
export function useShowResult() {
  const navigation = useNavigation<NavigationHandle>();
  const {formatMessage} = useIntl();
  return {
    /** Replaces the form, so that travellers can't go back and post the same again. */
    showSuccess: (screen: 'addReviewSuccessScreen' | 'addPhotosSuccessScreen', result: Success) => {
      const {title, text, poiName = ''} = result;
      if (navigation.isFocused()) navigation.dispatch(StackActions.replace(screen, result));
      else alert(formatMessage(title), formatMessage(text, {poiName}));
    },
    /** Opens on top of the form, which keeps everything entered. */
    showFailure: (screen: 'addReviewFailedScreen' | 'addPhotosFailedScreen', result: Failure) => {
      const {title, titleValues = {}, text, textValues = {}} = result;
      if (navigation.isFocused()) navigation.dispatch(StackActions.push(screen, result));
      else alert(formatMessage(title, titleValues), formatMessage(text, textValues));
    },
  };
}

/** Returns a function that goes back to the site's page. */
export function useReturnToSite() {
  const navigation = useNavigation();
  const sitecode = useNavigationParam<string>('sitecode');
  const params = sitecode ? {sitecode} : undefined;
  return () => navigation.dispatch(StackActions.popTo(SCREENS.poiDetails, params, {merge: true}));
}
