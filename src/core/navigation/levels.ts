import {
  CommonActions,
  StackActions,
  type NavigationAction,
  type NavigationState,
} from '@react-navigation/native';

/** The part of `useNavigation()` that finds parent navigators and dispatches actions. */
export type NavigationHandle = {
  getState(): NavigationState;
  getParent(): NavigationHandle | undefined;
  dispatch(action: NavigationAction): void;
};

/** The navigators around a screen, its own first and the root stack last. */
export function getLevels(navigation: NavigationHandle) {
  const levels = [navigation];
  for (let up = navigation.getParent(); up; up = up.getParent()) levels.push(up);
  return levels;
}

export const getRoot = (navigation: NavigationHandle) => getLevels(navigation).at(-1)!;

/**
 * Replaces the visible screen with a route of the root stack. The screens below it, in its own
 * stack or tabs, stay, so the traveller can always go back.
 */
export function giveWayTo(navigation: NavigationHandle, name: string, params?: object) {
  const root = getRoot(navigation);
  const inner = getLevels(navigation).find((level) => level !== root && level.getState().index > 0);
  if (!inner) return root.dispatch(StackActions.replace(name, params));
  inner.dispatch(CommonActions.goBack());
  root.dispatch(StackActions.push(name, params));
}
