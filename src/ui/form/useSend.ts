import {Keyboard} from 'react-native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {IS_IOS} from '@/core/platformFlags';

/**
 * What a button does that sends a form. On phones it leaves the last field in use: the error there would
 * stay hidden, and an iPhone has yet to correct its last word. A second press meanwhile does nothing.
 */
export function useSend(send: () => unknown) {
  const leaveAndSend = useOneAtATime(async () => {
    Keyboard.dismiss();
    await new Promise((resolve) => setTimeout(resolve, IS_IOS ? CORRECTION : 0));
    await send();
  });
  return () => void leaveAndSend();
}

/** In ms. */
const CORRECTION = 50;
