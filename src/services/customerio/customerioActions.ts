import {createResolvableActionsDomain} from '@/core/store/actions';

const createRequest = createResolvableActionsDomain('customerio');
const resolve = () => ({});
const reject = (error: unknown) => ({error});

/** Starts the messaging service and tells it who the user is. */
export const [initialize, initializeSuccess, initializeFail] = createRequest('initialize', {
  init: () => ({}),
  resolve,
  reject,
});
/**
 * Joins what the services know of an anonymous user with the account that they signed in to. Only with
 * their token as `proof` do their journeys come along: everybody can read who has made a journey.
 */
export const [mergeUsers, mergeUsersSuccess, mergeUsersFail] = createRequest('mergeUsers', {
  init: (anonymousId: string, userId: string, proof?: string) => ({anonymousId, userId, proof}),
  resolve,
  reject,
});
