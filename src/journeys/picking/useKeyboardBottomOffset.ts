import {useEffect, useState} from 'react';
import {Keyboard, type KeyboardEvent} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_IOS} from '@/core/platformFlags';

// Android sends keyboard events only after the keyboard has moved.
const events = IS_IOS
  ? (['keyboardWillChangeFrame', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** The height of the keyboard or system bar. Browsers make room for their keyboard themselves. */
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
  // On Android, the height of the keyboard doesn't include the navigation bar.
  return IS_IOS ? Math.max(bottom, height) : bottom + height;
}
