import type {NavigationState, PartialState} from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

/** Whether anything lies over the tabs, or over the first page of the one that shows. */
export function isPageOpen(state: State | undefined): boolean {
  if (!state) return false;
  const {type, routes, index = routes.length - 1} = state;
  return (type !== 'tab' && index > 0) || isPageOpen(routes[index].state);
}
