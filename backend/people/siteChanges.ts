import type {UpdateLocationRequest} from '@/api/apiV2/types.gen';
import type {State} from '../state';
import type {Site} from '../world/model';

const changesIn = (state: State) => state.collection<UpdateLocationRequest>('siteChanges');

/** A host's changes to a site. Only API v2 applies them; API v1 and the searches don't. */
export const changesOf = (state: State, {uuid}: Site): UpdateLocationRequest =>
  changesIn(state).get(uuid) ?? {};

/** Missing fields keep their old value, and so does null. */
export const changeSite = (state: State, site: Site, changes: UpdateLocationRequest) => {
  const given = Object.entries(changes).filter(([, value]) => value != null);
  changesIn(state).set(site.uuid, {...changesOf(state, site), ...Object.fromEntries(given)});
};
