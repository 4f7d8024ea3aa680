import {
  CommonActions,
  StackActions,
  type NavigationAction,
  type NavigationState,
} from '@react-navigation/native';

/** The part of `useNavigation()` that finds parent navigators and dispatches actions. */
export type NavigationHandle = {
  isFocused(): boolean;
  getState(): NavigationState;
  getParent(): NavigationHandle | undefined;
  dispatch(action: NavigationAction): void;
};

/** The navigators around a screen, its own first and the root stack last. */
export function getNavigators(navigation: NavigationHandle) {
  const navigators = [navigation];
  for (let parent = navigation.getParent(); parent; parent = parent.getParent())
    navigators.push(parent);
  return navigators;
}

export const getRootNavigator = (navigation: NavigationHandle) => getNavigators(navigation).at(-1)!;

/**
 * Replaces the visible screen with a route of the root stack. The screens below it, in its own
 * stack or tabs, stay, so the traveller can always go back.
 */
export function replaceVisibleScreen(navigation: NavigationHandle, name: string, params?: object) {
  const root = getRootNavigator(navigation);
  const inner = getNavigators(navigation).find(
    (level) => level !== root && level.getState().index > 0,
  );
  if (!inner) return root.dispatch(StackActions.replace(name, params));
  inner.dispatch(CommonActions.goBack());
  root.dispatch(StackActions.push(name, params));
}
