import {useCallback} from 'react';
import {useNavigation} from '@react-navigation/native';
import type {Routes} from './routes';

/** Opens the route when called. Keeps its first `params` until the route or one of `extraDependencies` changes. */
export function useNavigate<Name extends keyof Routes>(
  routeName: Name,
  params?: Routes[Name],
  extraDependencies: readonly unknown[] = [],
) {
  const navigation = useNavigation<{navigate(name: string, params: object): void}>();
  // A copy: a navigator looks for the screen to open only in a record that it has never seen.
  const open = () => navigation.navigate(routeName, {...params});
  // oxlint-disable-next-line react/exhaustive-deps, react/use-memo -- the caller names what `params` depends on
  return useCallback(open, [routeName, ...extraDependencies]);
}
