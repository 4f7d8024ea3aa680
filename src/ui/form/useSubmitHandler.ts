import {Keyboard} from 'react-native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {IS_IOS} from '@/core/platformFlags';

/**
 * Press handler of a button that sends a form. First takes the focus from the last field: otherwise
 * its error would stay hidden, and iOS would not have autocorrected its last word yet. Ignores
 * further presses until `submit` is done.
 */
export function useSubmitHandler(submit: () => unknown) {
  const blurAndSubmit = useOneAtATime(async () => {
    Keyboard.dismiss();
    await new Promise((resolve) => setTimeout(resolve, IS_IOS ? AUTOCORRECT_MS : 0));
    await submit();
  });
  return () => void blurAndSubmit();
}

/** How long iOS may take to autocorrect the last word, in ms. */
const AUTOCORRECT_MS = 50;
