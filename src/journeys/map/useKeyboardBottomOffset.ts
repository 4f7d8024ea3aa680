import {useEffect, useState} from 'react';
import {Keyboard, type KeyboardEvent} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_IOS} from '@/core/platformFlags';

// Android tells of its keyboard only once it has moved.
const events = IS_IOS
  ? (['keyboardWillChangeFrame', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** How much of the screen the system covers from below. Browsers make room for their keyboard by themselves. */
export function useKeyboardBottomOffset() {
  const {bottom} = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const [showEvent, hideEvent] = events;
    const show = ({endCoordinates}: KeyboardEvent) => setHeight(endCoordinates.height);
    const listeners = [
      Keyboard.addListener(showEvent, show),
      Keyboard.addListener(hideEvent, () => setHeight(0)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  // Android counts from the upper edge of its navigation bar.
  return IS_IOS ? Math.max(bottom, height) : bottom + height;
}
