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
/** Joins what the service knows of an anonymous user with the account that they signed in to. */
export const [mergeUsers, mergeUsersSuccess, mergeUsersFail] = createRequest('mergeUsers', {
  init: (anonymousId: string, userId: string) => ({anonymousId, userId}),
  resolve,
  reject,
});
