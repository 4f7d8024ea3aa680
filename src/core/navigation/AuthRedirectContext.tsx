import {createContext, useContext, useMemo, useState, type ReactNode} from 'react';
import {StackActions} from '@react-navigation/native';
import {log} from '../log';
import {NAVIGATORS, SCREENS} from '../screens';
import {getNavigators, getRootNavigator, type NavigationHandle} from './nestedNavigators';

/** A route of the root stack. To reach a nested screen, `params` is `{screen, params}`. */
export type RedirectTarget = {
  name: string;
  params?: object;
  /** "modal": shown again when the traveller leaves a screen that was opened from it. */
  type?: 'modal';
};

const startPage: RedirectTarget = {
  name: NAVIGATORS.tab,
  params: {screen: NAVIGATORS.mainSearch, params: {screen: NAVIGATORS.rootSearch}},
};

const Context = createContext({
  redirectTo: undefined as RedirectTarget | undefined,
  setRedirectTo: (_target?: RedirectTarget) => {},
  navigateToRedirect: (_navigation: NavigationHandle) => {},
});

/** Remembers the screen that the traveller wanted to open, and opens it after they signed in. */
export const useAuthRedirect = () => useContext(Context);

export function AuthRedirectContextProvider({children}: {children: ReactNode}) {
  const [redirectTo, setRedirectTo] = useState<RedirectTarget>();
  const value = useMemo(
    () => ({
      redirectTo,
      setRedirectTo,
      navigateToRedirect: (navigation: NavigationHandle) => {
        if (!redirectTo) {
          log.warn('No redirectTo set, navigating to main search screen instead.');
        }
        replaceSignIn(navigation, redirectTo ?? startPage);
        setRedirectTo(undefined);
      },
    }),
    [redirectTo],
  );
  return <Context value={value}>{children}</Context>;
}

/**
 * Closes the onboarding screen, with all screens opened from it, and opens the target instead. If
 * the onboarding screen isn't open, the target replaces the calling screen.
 */
export function replaceSignIn(navigation: NavigationHandle, {name, params}: RedirectTarget) {
  const root = getRootNavigator(navigation);
  if (root.getState().routes.some((route) => route.name === SCREENS.onboarding)) {
    root.dispatch(StackActions.popTo(SCREENS.onboarding));
  }
  // `popTo` goes back to the target if it is in the stack, as the tabs always are. Otherwise it
  // replaces the top screen with the target.
  const canOpen = root.getState().routeNames.includes(name);
  // A copy, because navigators ignore a `params` object that they have already handled.
  root.dispatch(canOpen ? StackActions.popTo(name, {...params}) : StackActions.pop());
}

/** The target that opens the visible screen again. */
export function getRedirectTarget(navigation: NavigationHandle): RedirectTarget {
  const [own, ...outer] = getNavigators(navigation).map((level) => {
    const {routes, index} = level.getState();
    return routes[index];
  });
  return outer.reduce<RedirectTarget>(
    (inner, {name, params}) => ({
      name,
      params: {...params, screen: inner.name, params: inner.params},
    }),
    {name: own.name, params: own.params},
  );
}
