import type * as operations from '@/api/apiV2/sdk.gen';
import {serve} from '../contract/serve';
import {favourites} from './favourites';
import {hosting} from './hosting';
import {journeyActivities} from './journeys/activities';
import {journeyMedia} from './journeys/media';
import {journeyReactions} from './journeys/reactions';
import {journeyReading} from './journeys/reading';
import {journeyStops} from './journeys/stops';
import {journeyWriting} from './journeys/writing';
import {locations} from './locations';
import {profile} from './profile';
import {reviews} from './reviews';
import {stays} from './stays';
import {users} from './users';

/** The main REST service, with one file per topic. */
export const apiV2 = serve<typeof operations>('contract/api-v2.yaml', {
  ...profile,
  ...users,
  ...favourites,
  ...locations,
  ...hosting,
  ...reviews,
  ...stays,
  ...journeyReading,
  ...journeyReactions,
  ...journeyWriting,
  ...journeyStops,
  ...journeyActivities,
  ...journeyMedia,
});
