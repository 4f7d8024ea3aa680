import {createActionDomain, createResolvableActionsDomain} from './store/actions';
import {useBoundDispatch} from './store/hooks';

const createRequest = createResolvableActionsDomain('app');
const payloads = {
  init: () => ({}),
  resolve: () => ({}),
  reject: (error: unknown) => ({error}),
};

/** Starts all domains, such as settings, language, network and sign-in, in a fixed order. */
export const [initialize, initializeSuccess, initializeFail] = createRequest(
  'initialize',
  payloads,
);
/**
 * Restarts what depends on the signed-in user, such as analytics. Sent at the start, after each
 * sign-in and after a forced token refresh.
 */
export const [
  initializeAuthDependents,
  initializeAuthDependentsSuccess,
  initializeAuthDependentsFail,
] = createRequest('initializeAuthDependents', payloads);
/** Sent at logout. Reducers, workflows and caches that hold data of the user delete it. */
export const reset = createActionDomain('app')('reset', () => ({}));

export const useApp = () => ({doInitialize: useBoundDispatch(initialize)});
