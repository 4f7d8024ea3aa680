import {createContext, useContext, useMemo, useState, type ReactNode} from 'react';
import {StackActions} from '@react-navigation/native';
import {log} from '../log';
import {NAVIGATORS, SCREENS} from '../screens';
import {getLevels, getRoot, type NavigationHandle} from './levels';

/** A route of the root stack; `params` name the way down to the screen, level by level. */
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

/** Where the traveller was going when a screen asked for an account, and the way there after signing in. */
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

/** Onboarding and what was opened from it give way to the target; without onboarding, the calling screen does. */
export function replaceSignIn(navigation: NavigationHandle, {name, params}: RedirectTarget) {
  const root = getRoot(navigation);
  if (root.getState().routes.some((route) => route.name === SCREENS.onboarding)) {
    root.dispatch(StackActions.popTo(SCREENS.onboarding));
  }
  // Goes back to the target if it lies in the stack, as the tabs always do; else puts it in the place of the top screen.
  const canOpen = root.getState().routeNames.includes(name);
  // A copy, because navigators pass over parameters that they have seen before.
  root.dispatch(canOpen ? StackActions.popTo(name, {...params}) : StackActions.pop());
}

/** The target that leads back to the screen that shows. */
export function getRedirectTarget(navigation: NavigationHandle): RedirectTarget {
  const [own, ...outer] = getLevels(navigation).map((level) => {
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
