import {useEffect, useRef} from 'react';
import type {TextInput} from 'react-native';

/**
 * Focuses the text field that gets the returned ref, a moment after it has mounted: browsers can't
 * focus it while it is still appearing, and phones would open the keyboard together with the screen.
 */
export function useFocusAfterOpening() {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), 100);
    return () => clearTimeout(timer);
  }, []);
  return field;
}
