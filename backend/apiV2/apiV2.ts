import type * as operations from '@/api/apiV2/sdk.gen';
import {serve} from '../contract';
import {favourites} from './favourites';
import {hosting} from './hosting';
import {locations} from './locations';
import {profile} from './profile';
import {reviews} from './reviews';
import {stays} from './stays';
import {users} from './users';

/** The main REST service, one file a topic. Bookings and journeys join with their features. */
export const apiV2 = serve<typeof operations>('contract/api-v2.yaml', {
  ...profile,
  ...users,
  ...favourites,
  ...locations,
  ...hosting,
  ...reviews,
  ...stays,
});
