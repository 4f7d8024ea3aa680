import {StackActions, useNavigation} from '@react-navigation/native';
import {useStore} from 'react-redux';
import {deleteV1Me} from '@/api/apiV2';
import {getId} from '@/core/auth';
import {useRequestState} from '@/core/hooks/useRequestState';
import {log} from '@/core/log';
import {getRootNavigator, type NavigationHandle} from '@/core/navigation/nestedNavigators';
import {IS_IOS} from '@/core/platformFlags';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {errorOf} from '@/core/store/actions';
import type {RootState} from '@/core/store/draftReducer';
import {useAuth} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {loadAuth} from '@/platform/auth';
import {alert} from '@/platform/dialogs';
import {toast} from '@/ui/toast';
import {deleteAppleMailAddress} from '../prompt/providerSignIns';
import {removeFormerVisitors} from '../signIn/visitors';
import {revokeAppleSignIn} from './revokeAppleSignIn';

/** Deletes the account and its data on the phone, and then opens the account tab. */
export function useDeleteAccount() {
  const store = useStore<RootState>();
  const navigation = useNavigation<NavigationHandle>();
  const {formatMessage} = useIntl();
  const {doLogout} = useAuth();
  const [isDeleting, , {doSetLoading}] = useRequestState();

  const deleteAccount = async () => {
    doSetLoading(true);
    const userId = getId(store.getState());
    const appleId = (await loadAuth()).appleUserId();
    if (IS_IOS) await revokeAppleSignIn();
    const outcome = await requestDeletion();
    if (outcome === 'deleted') {
      await deleteStoredSecrets(userId, appleId);
      await logOutAndOpenAccountTab(userId);
    } else {
      alert(
        formatMessage(`delete-account.${outcome}-title`),
        formatMessage(`delete-account.${outcome}-description`),
      );
    }
    doSetLoading(false);
  };

  const logOutAndOpenAccountTab = async (userId?: string) => {
    toast.show({text1: formatMessage('delete-account.success'), position: 'top'});
    // Don't log out another user who has signed in meanwhile.
    if (getId(store.getState()) === userId) await doLogout().catch(logFailedLogout);
    if (navigation.isFocused()) {
      const accountTab = {screen: SCREENS.rootMenu};
      getRootNavigator(navigation).dispatch(StackActions.popTo(NAVIGATORS.tab, accountTab));
    }
  };
  return {isDeleting, deleteAccount};
}

/** Deletes what a logout keeps for the next login. */
const deleteStoredSecrets = (userId?: string, appleId?: string) =>
  Promise.all([
    appleId && deleteAppleMailAddress(appleId),
    removeFormerVisitors((visitor) => visitor.userId === userId),
  ]).catch((error) => log.error('Some data of the deleted account is still on the phone', error));

/** "unknown": the account may be deleted, but the response got lost. */
async function requestDeletion(): Promise<'deleted' | 'failed' | 'unknown'> {
  try {
    const {error, response} = await deleteV1Me();
    // An earlier attempt may have deleted the account, so that its token is no longer valid.
    if (response?.status === 401) return 'unknown';
    return error ? 'failed' : 'deleted';
  } catch {
    return 'unknown';
  }
}

const logFailedLogout = (failure: unknown) =>
  log.error('Error while signing out after account deletion', errorOf(failure));
