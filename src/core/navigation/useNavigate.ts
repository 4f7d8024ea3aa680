import {useCallback} from 'react';
import {useNavigation} from '@react-navigation/native';
import type {Routes} from './routes';

/**
 * Returns a function that opens the route. It uses the first `params` until `routeName` or one of
 * `extraDependencies` changes.
 */
export function useNavigate<Name extends keyof Routes>(
  routeName: Name,
  params?: Routes[Name],
  extraDependencies: readonly unknown[] = [],
) {
  const navigation = useNavigation<{navigate(name: string, params: object): void}>();
  // A copy, because navigators ignore a `params` object that they have already handled.
  const open = () => navigation.navigate(routeName, {...params});
  // oxlint-disable-next-line react/exhaustive-deps, react/use-memo -- the caller names what `params` depends on
  return useCallback(open, [routeName, ...extraDependencies]);
}
