import {createActionDomain, createResolvableActionsDomain} from './store/actions';
import {useBoundDispatch} from './store/hooks';

const createRequest = createResolvableActionsDomain('app');
const payloads = {
  init: () => ({}),
  resolve: () => ({}),
  reject: (error: unknown) => ({error}),
};

/** The ordered start of all domains. */
export const [initialize, initializeSuccess, initializeFail] = createRequest(
  'initialize',
  payloads,
);
/** What must start anew whenever the signed-in user or the token changes. */
export const [
  initializeAuthDependents,
  initializeAuthDependentsSuccess,
  initializeAuthDependentsFail,
] = createRequest('initializeAuthDependents', payloads);
/** Sent at logout: whoever keeps something of the user forgets it. */
export const reset = createActionDomain('app')('reset', () => ({}));

export const useApp = () => ({doInitialize: useBoundDispatch(initialize)});
