import {createResolvableActionsDomain} from '@/core/store/actions';

/** Starts the messaging service and tells it who the user is. */
export const [initialize, initializeSuccess, initializeFail] = createResolvableActionsDomain(
  'customerio',
)('initialize', {
  init: () => ({}),
  resolve: () => ({}),
  reject: (error: unknown) => ({error}),
});
