import {useNavigation} from '@react-navigation/native';
import type {NestedRoute, Routes} from './routes';
import {useScreenTable} from './screenTable';

/**
 * Opens a navigator, on its first screen or on the one named. Nothing opens for a screen that isn't
 * built yet: the navigator would show its first one in that place.
 */
export function useOpenInside() {
  const navigation = useNavigation<{navigate(name: string, target: object): void}>();
  const table = useScreenTable();
  return (navigator: keyof Routes, target?: NestedRoute) => {
    // A copy: a navigator looks for the screen to open only in a record that it has never seen.
    if ((target?.screen ?? navigator) in table) navigation.navigate(navigator, {...target});
  };
}
