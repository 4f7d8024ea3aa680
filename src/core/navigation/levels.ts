import {
  CommonActions,
  StackActions,
  type NavigationAction,
  type NavigationState,
} from '@react-navigation/native';

/** As much of a screen's navigation handle as it takes to find the way up and to move. */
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
 * Opens a route of the root stack in place of the screen that shows.
 * What lies under that screen in its own stack or tabs stays, so there is always a way back.
 */
export function giveWayTo(navigation: NavigationHandle, name: string, params?: object) {
  const root = getRoot(navigation);
  const inner = getLevels(navigation).find((level) => level !== root && level.getState().index > 0);
  if (!inner) return root.dispatch(StackActions.replace(name, params));
  inner.dispatch(CommonActions.goBack());
  root.dispatch(StackActions.push(name, params));
}
