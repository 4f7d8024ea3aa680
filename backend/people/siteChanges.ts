import type {UpdateLocationRequest} from '@/api/apiV2/types.gen';
import type {State} from '../state';
import type {Site} from '../world/model';

const changesIn = (state: State) => state.collection<UpdateLocationRequest>('siteChanges');

/** What a host has written over the world. Only API v2 tells it: searches go on with what they know. */
export const changesOf = (state: State, {uuid}: Site): UpdateLocationRequest =>
  changesIn(state).get(uuid) ?? {};

/** Null, like an absent field, keeps what was there. */
export const changeSite = (state: State, site: Site, changes: UpdateLocationRequest) => {
  const given = Object.entries(changes).filter(([, value]) => value != null);
  changesIn(state).set(site.uuid, {...changesOf(state, site), ...Object.fromEntries(given)});
};
