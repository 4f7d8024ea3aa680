import type {Auth as Service, IdTokenResult, User} from '@firebase/auth';

/**
 * Lets simultaneous callers share one token request. The library would refresh an expired token
 * once for each of them.
 */
export const createTokenReader = (service: Pick<Service, 'currentUser'>) => {
  let running: {user: User; isForced: boolean; result: Promise<IdTokenResult>} | undefined;

  const requestToken = (user: User, isForced: boolean) => {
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

  /** The current user's token, or undefined while nobody is signed in. */
  const read = async (isForced: boolean): Promise<IdTokenResult | undefined> => {
    const user = service.currentUser;
    if (!user) return undefined;
    const result = await requestToken(user, isForced).catch((error) => {
      if (service.currentUser === user) throw error;
    });
    // The user may have changed meanwhile. The token of the former user must not be used any more.
    return result && service.currentUser === user ? result : read(isForced);
  };
  return {read};
};
