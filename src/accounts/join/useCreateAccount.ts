import {useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useFormContext} from 'react-hook-form';
import {log} from '@/core/log';
import {errorOf} from '@/core/store/actions';
import {useDispatch} from '@/core/store/hooks';
import {KochavaTrackingKeys, trackKochavaEvent} from '@/services/attribution';
import {usePrivacy} from '@/services/privacy/usePrivacy';
import {getFailureReason} from '../data/failureReasons';
import type {CreateAccountValues} from '../forms/accountForms';
import {toFieldError} from '../forms/toFieldError';
import {create, validateEmailAddress, validateScreenName, type NewUser} from '../users';
import {mayHaveAccount, setNewcomer, type Newcomer} from './newcomer';

/**
 * "found": an earlier attempt had created the account, but its response got lost. "notSent":
 * nothing was created, because the screen name was rejected or the traveller has left.
 */
type Outcome = 'created' | 'found' | 'failed' | 'notSent';

/**
 * Creates an account, and only one after retries. Errors of the screen name are shown at its field.
 */
export function useCreateAccount() {
  const [isLoading, setIsLoading] = useState(false);
  const {setError, clearErrors} = useFormContext<CreateAccountValues>();
  const {trackingStatus} = usePrivacy();
  const navigation = useNavigation();
  const dispatch = useDispatch();

  const requestAccount = async (newcomer: Newcomer, user: NewUser): Promise<Outcome> => {
    try {
      // Check this before the screen name, which this same account may already have.
      if (mayHaveAccount(user.emailAddress) && (await isTaken(user.emailAddress))) return 'found';
      await dispatch(validateScreenName(user.screenName));
    } catch (failure) {
      log.warn('Error on validating screen name', errorOf(failure));
      setError('screenName', toFieldError(getFailureReason(failure)));
      return 'notSent';
    }
    if (!navigation.isFocused()) return 'notSent';
    const attempt = {...newcomer, mayHaveAccount: true};
    setNewcomer(attempt);
    try {
      await dispatch(create(user));
    } catch (failure) {
      log.error('Error on createUser', errorOf(failure));
      attempt.mayHaveAccount = getFailureReason(failure) !== 'accountRefused';
      return 'failed';
    }
    trackKochavaEvent(KochavaTrackingKeys.REGISTER, trackingStatus);
    return 'created';
  };

  const isTaken = async (emailAddress: string) => {
    try {
      await dispatch(validateEmailAddress(emailAddress));
      return false;
    } catch (failure) {
      if (getFailureReason(failure) === 'emailTaken') return true;
      throw failure;
    }
  };

  const createAccount = async (newcomer: Newcomer, user: NewUser) => {
    setIsLoading(true);
    clearErrors('screenName');
    // Keyboards add a space after a word, which travellers don't notice.
    const outcome = await requestAccount(newcomer, {...user, screenName: user.screenName.trim()});
    setIsLoading(false);
    return outcome;
  };
  return {isLoading, createAccount};
}
