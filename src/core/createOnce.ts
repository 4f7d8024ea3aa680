type Options<State, Created> = {
  /** The current data of the service. */
  readState: () => State | Promise<State>;
  /** Looks for a matching object that isn't in `stateBefore`. */
  findCreatedSince: (stateBefore: State) => Promise<Created | undefined>;
  create: () => Promise<Created>;
};

/** The service's data before the first attempt, by key, until an attempt succeeds. */
const statesBeforeFirstAttempt = new Map<string, unknown>();

/**
 * Call it when the user starts something new, so that `createOnce` doesn't find what earlier attempts
 * have created.
 */
export const forgetAttempts = () => statesBeforeFirstAttempt.clear();

/**
 * Prevents duplicates: if an object was created but the response got lost, the next attempt finds
 * that object instead of creating another one.
 */
export async function createOnce<State, Created>(
  key: string,
  {readState, findCreatedSince, create}: Options<State, Created>,
) {
  const stateBefore = statesBeforeFirstAttempt.get(key) as State | undefined;
  const alreadyCreated = stateBefore && (await findCreatedSince(stateBefore));
  if (!stateBefore) statesBeforeFirstAttempt.set(key, await readState());
  const created = alreadyCreated ?? (await create());
  statesBeforeFirstAttempt.delete(key);
  return created;
}
