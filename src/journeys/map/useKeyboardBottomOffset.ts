import {useEffect, useState} from 'react';
import {Keyboard, type KeyboardEvent} from 'react-native';
import {IS_IOS} from '@/core/platformFlags';

// Android tells of its keyboard only once it has moved.
const events = IS_IOS
  ? (['keyboardWillChangeFrame', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** How much of the screen the keyboard covers; 0 in browsers, which make room for it by themselves. */
export function useKeyboardBottomOffset() {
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
  return height;
}
