import {useEffect, useState, type ReactNode} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {CommonActions, useNavigation} from '@react-navigation/native';
import {isProductionBuild} from '@/core/configRegistry';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {replaceSignIn} from '@/core/navigation/AuthRedirectContext';
import {getRootNavigator, type NavigationHandle} from '@/core/navigation/nestedNavigators';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {errorOf} from '@/core/store/actions';
import {useAuth, useIsLoggedInOrLoading} from '@/core/useAuth';
import {Text} from '@/ui/designSystem/Text';

declare module '@/core/screens' {
  interface RouteParams {
    e2eLoginScreen: {email?: string; password?: string} | undefined;
  }
}

/** Signs in by a deep link, for test tools. It does nothing in production builds. */
export function E2ELoginScreen() {
  const email = useNavigationParam('email', '');
  const password = useNavigationParam('password', '');
  const navigation = useNavigation<Navigation>();
  const {doLoginEmailPassword} = useAuth();

  const logIn = useStableCallback(async () => {
    if (isProductionBuild()) return navigation.goBack();
    if (!email || !password) {
      log.warn('[E2E] Missing email or password parameters');
      return navigation.goBack();
    }
    log.info('[E2E] Starting automated login');
    try {
      await doLoginEmailPassword(email, password);
      log.info('[E2E] Login successful, navigating to account screen');
      replaceSignIn(navigation, accountTab);
    } catch (failure) {
      log.error('[E2E] Login failed:', errorOf(failure));
      navigation.goBack();
    }
  });
  const hasStarted = useHasStarted();
  useEffect(() => {
    if (hasStarted) void logIn();
  }, [hasStarted, email, password, logIn]);

  return (
    <ProgressPage title="E2E Auto Login...">
      <Text color="secondary">{email}</Text>
    </ProgressPage>
  );
}

/** True once the start of the app has signed somebody in, at least as an anonymous user. */
function useHasStarted() {
  const hasUser = useIsLoggedInOrLoading() !== undefined;
  const [hasStarted, setHasStarted] = useState(hasUser || isProductionBuild());
  if (hasUser && !hasStarted) setHasStarted(true);
  return hasStarted;
}

/** Logs out by a deep link, for test tools. */
export function E2ELogoutScreen() {
  const navigation = useNavigation<Navigation>();
  const {doLogout} = useAuth();

  const logOut = useStableCallback(async () => {
    if (isProductionBuild()) return navigation.goBack();
    log.info('[E2E] Starting automated logout');
    try {
      await doLogout();
      log.info('[E2E] Logout successful');
      getRootNavigator(navigation).dispatch(CommonActions.reset({index: 0, routes: [accountTab]}));
    } catch (failure) {
      log.error('[E2E] Logout failed:', errorOf(failure));
      navigation.goBack();
    }
  });
  useEffect(() => void logOut(), [logOut]);

  return <ProgressPage title="E2E Auto Logout..." />;
}

type Navigation = NavigationHandle & {goBack(): void};

const accountTab = {name: NAVIGATORS.tab, params: {screen: SCREENS.rootMenu}};

const ProgressPage = ({title, children}: {title: string; children?: ReactNode}) => (
  <View className="flex-1 items-center justify-center gap-4 bg-white">
    <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
    <Text>{title}</Text>
    {children}
  </View>
);
