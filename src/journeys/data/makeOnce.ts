import {useState} from 'react';

type Making<State, Made> = {
  /** The current data of the service, as far as the app knows it. */
  now: State | undefined;
  /** Looks for a matching object that the service didn't have at the time of `then`. */
  findSince: (then: State) => Promise<Made | undefined>;
  make: () => Promise<Made>;
};

/**
 * Prevents duplicates: if an object was created but the response got lost, the next attempt finds
 * that object instead of creating another one.
 */
export function useMakeOnce<State, Made>() {
  /** The service's data before the first attempt, by `wanted`, until an attempt succeeds. */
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
