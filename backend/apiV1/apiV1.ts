import type * as operations from '@/api/apiV1/sdk.gen';
import {serve} from '../contract/serve';
import {accounts} from './accounts';
import {photos} from './photos';
import {places} from './places';
import {reviews} from './reviews';
import {routes} from './routes';

/** The older REST service, with one file per topic. */
export const apiV1 = serve<typeof operations>('contract/api-v1.yaml', {
  ...accounts,
  ...places,
  ...photos,
  ...reviews,
  ...routes,
});
