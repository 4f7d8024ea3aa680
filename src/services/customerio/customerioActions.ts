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
 * Merges the data of an anonymous user into the account that they signed in to. Their journeys are
 * merged only with their old token as `proof`: the id alone proves nothing, because everybody can
 * read the id of a journey's author.
 */
export const [mergeUsers, mergeUsersSuccess, mergeUsersFail] = createRequest('mergeUsers', {
  init: (anonymousId: string, userId: string, proof?: string) => ({anonymousId, userId, proof}),
  resolve,
  reject,
});
