import {Keyboard} from 'react-native';
import {IS_IOS} from '@/core/platformFlags';

/**
 * What sends a form waits for this: on phones a button leaves the last field in use. Its error would
 * stay hidden, and an iPhone has yet to correct its last word.
 */
export const leaveField = () => {
  Keyboard.dismiss();
  return new Promise<void>((resolve) => {
    setTimeout(resolve, IS_IOS ? CORRECTION : 0);
  });
};

/** In ms. */
const CORRECTION = 50;
