import {StackActions, useNavigation} from '@react-navigation/native';
import type {NavigationHandle} from '@/core/navigation/levels';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {alert} from '@/platform/dialogs';

type Values = Readonly<Record<string, string | number>>;

type Success = {
  title: MessageId;
  text: MessageId;
  /** Stands in the text. */
  poiName?: string;
  /** Whose page the traveller returns to; without it the page below shows what it showed. */
  sitecode?: string;
};
type Failure = {
  title: MessageId;
  text: MessageId;
  titleValues?: Values;
  textValues?: Values;
  /** Both are true unless they are given. */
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

type Handle = NavigationHandle & {isFocused(): boolean};

/** Tells how it ended: on a screen of its own, or in a dialog to those who have left the form. */
export function useShowResult() {
  const navigation = useNavigation<Handle>();
  const {formatMessage} = useIntl();
  return {
    /** In place of the form: what is posted can't be posted again. */
    showSuccess: (screen: 'addReviewSuccessScreen' | 'addPhotosSuccessScreen', result: Success) => {
      const {title, text, poiName = ''} = result;
      if (navigation.isFocused()) navigation.dispatch(StackActions.replace(screen, result));
      else alert(formatMessage(title), formatMessage(text, {poiName}));
    },
    /** Above the form, which keeps what was entered. */
    showFailure: (screen: 'addReviewFailedScreen' | 'addPhotosFailedScreen', result: Failure) => {
      const {title, titleValues = {}, text, textValues = {}} = result;
      if (navigation.isFocused()) navigation.dispatch(StackActions.push(screen, result));
      else alert(formatMessage(title, titleValues), formatMessage(text, textValues));
    },
  };
}

/** From a result to the page of the site. */
export function useReturnToSite() {
  const navigation = useNavigation();
  const sitecode = useNavigationParam<string>('sitecode');
  const params = sitecode ? {sitecode} : undefined;
  return () => navigation.dispatch(StackActions.popTo(SCREENS.poiDetails, params, {merge: true}));
}
