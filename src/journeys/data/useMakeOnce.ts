import {useState} from 'react';

type Making<State, Made> = {
  /** What the service holds, as far as it is known. */
  now: State | undefined;
  /** Looks whether what is wanted has come since then. */
  findSince: (then: State) => Promise<Made | undefined>;
  make: () => Promise<Made>;
};

/** If only the answer got lost, the next attempt at the same finds what was made, and makes no second one. */
export function useMakeOnce<State, Made>() {
  /** How it was when something was first sent, as long as no answer has come. */
  const [firstAttempts] = useState(() => new Map<string, State | undefined>());
  return async (wanted: string, {now, findSince, make}: Making<State, Made>) => {
    const then = firstAttempts.get(wanted);
    const unheard = then && (await findSince(then));
    firstAttempts.set(wanted, then ?? now);
    const made = unheard ?? (await make());
    firstAttempts.delete(wanted);
    return made;
  };
}
