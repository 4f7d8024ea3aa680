import {useState} from 'react';
import {useProfile} from '@/accounts/useProfile';
import {NetworkMode} from '@/core/network/networkSlice';
import {useUpdateNetworkMode} from '@/core/network/useNetworkInfo';
import {errorOf} from '@/core/store/actions';
import {useAuth, useIsLoggedInOrLoading} from '@/core/useAuth';
import {signInProviders} from '@/platform/signInProviders';
import {Text} from '@/ui/designSystem/Text';
import {Chip, Section} from './parts';

/** Signs in the test users of our own backend. */
export function SignInSection() {
  const {doLoginEmailPassword, doLoginSocialWithCredential, doLogout} = useAuth();
  const updateNetworkMode = useUpdateNetworkMode();
  const {profile, revalidateProfile} = useProfile();
  const isLoggedIn = useIsLoggedInOrLoading();
  const [failure, setFailure] = useState('');

  const run = (action: () => Promise<unknown>) => async () => {
    setFailure('');
    await action().catch((rejection) => {
      const error = errorOf(rejection) as Error & {code?: string};
      setFailure(error.code ?? error.message);
    });
  };
  const logIn = (name: string, password = 'Camper-2030') =>
    run(() => doLoginEmailPassword(`${name}@tarvio.example`, password));

  return (
    <Section title="Sign-in">
      <Chip onPress={logIn('anna')}>Anna</Chip>
      <Chip onPress={logIn('ben')}>Ben</Chip>
      <Chip onPress={logIn('ben', 'forgotten')}>Ben, wrong password</Chip>
      <Chip
        onPress={run(async () => {
          const result = await signInProviders.google();
          if (result) await doLoginSocialWithCredential({provider: 'google', ...result});
        })}
      >
        Google
      </Chip>
      <Chip
        onPress={run(async () => {
          const result = await signInProviders.apple();
          if (!result) return;
          const {identityToken: idToken, nonce} = result;
          await doLoginSocialWithCredential({provider: 'apple', idToken, nonce});
        })}
      >
        Apple
      </Chip>
      <Chip onPress={() => updateNetworkMode(NetworkMode.ONLINE)}>Renew</Chip>
      <Chip onPress={run(revalidateProfile)}>Fetch profile</Chip>
      <Chip onPress={run(doLogout)}>Log out</Chip>
      <Text className="w-full">
        {failure || `${SIGN_IN_STATES[String(isLoggedIn)]}: ${profile?.email || 'no e-mail'}`}
      </Text>
    </Section>
  );
}

const SIGN_IN_STATES: Record<string, string> = {
  true: 'Account',
  false: 'Visitor',
  undefined: 'Nobody',
};
