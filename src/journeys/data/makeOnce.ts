type Making<State, Made> = {
  /** The current data of the service. */
  readNow: () => State | Promise<State>;
  /** Looks for a matching object that the service didn't have at the time of `then`. */
  findSince: (then: State) => Promise<Made | undefined>;
  make: () => Promise<Made>;
};

/** The service's data before the first attempt, by `wanted`, until an attempt succeeds. */
const firstAttempts = new Map<string, unknown>();

/**
 * Prevents duplicates: if an object was created but the response got lost, the next attempt finds
 * that object instead of creating another one.
 */
export async function makeOnce<State, Made>(
  wanted: string,
  {readNow, findSince, make}: Making<State, Made>,
) {
  const then = firstAttempts.get(wanted) as State | undefined;
  const unheard = then && (await findSince(then));
  if (!then) firstAttempts.set(wanted, await readNow());
  const made = unheard ?? (await make());
  firstAttempts.delete(wanted);
  return made;
}
