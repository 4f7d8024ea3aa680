import {useEffect, useState, type PropsWithChildren} from 'react';

/**
 * Holds the controls around what a screen shows. Whoever opens it looks at the photo and reads first:
 * that comes sooner without them, and they one picture later, ahead of what `AfterFirstPicture` holds.
 */
export function InSecondPicture({children}: PropsWithChildren) {
  const [isItsTurn, setItsTurn] = useState(false);
  // oxlint-disable-next-line react/set-state-in-effect -- drawing twice is what it is for
  useEffect(() => setItsTurn(true), []);
  return isItsTurn ? children : null;
}
