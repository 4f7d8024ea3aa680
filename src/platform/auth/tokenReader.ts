import type {Auth as Service, IdTokenResult, User} from '@firebase/auth';

/** The kit renews an expired token once for each caller; here who asks meanwhile gets the same one. */
export const createTokenReader = (service: Pick<Service, 'currentUser'>) => {
  let running: {user: User; isForced: boolean; result: Promise<IdTokenResult>} | undefined;

  const readOf = (user: User, isForced: boolean) => {
    if (running?.user === user && (running.isForced || !isForced)) return running.result;
    const result = user.getIdTokenResult(isForced);
    const reading = {user, isForced, result};
    const end = () => {
      if (running === reading) running = undefined;
    };
    running = reading;
    result.then(end, end);
    return result;
  };

  /** The current user's, or undefined while there is none. */
  const read = async (isForced: boolean): Promise<IdTokenResult | undefined> => {
    const user = service.currentUser;
    if (!user) return undefined;
    const result = await readOf(user, isForced).catch((error) => {
      if (service.currentUser === user) throw error;
    });
    // Whoever left meanwhile must not be in any later request.
    return result && service.currentUser === user ? result : read(isForced);
  };
  return {read};
};
