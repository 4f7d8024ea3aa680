import {createSelector} from 'reselect';
import {select} from 'typed-redux-saga';
import {getId, getIdToken} from './auth';
import {getLocale} from './configs/configsSlice';
import type {RootState} from './store/draftReducer';

/** Absent as long as there is no token: what was asked without one has to be asked anew. */
const getUserId = (state: RootState) => (getIdToken(state) ? getId(state) : undefined);

/** Who asks, and in which language: an answer counts for them only. The same object until one changes. */
export const getAsker = createSelector([getUserId, getLocale], (userId, locale) => ({
  userId,
  locale,
}));
export type Asker = ReturnType<typeof getAsker>;

/**
 * Stands in a workflow behind every answer that was meant for one user: it fails if they have left
 * meanwhile. A language may change: the success action carries `asker.locale`, which files it there.
 *
 *     const asker = yield* select(getAsker);
 *     const {data} = yield* fetchPoiById(id, asker.locale);
 *     yield* refuseIfLate(asker);
 *     yield* put(request.resolve(id, data, asker.locale));
 */
export function* refuseIfLate({userId}: Asker) {
  if ((yield* select(getUserId)) !== userId) throw new Error('The user has changed meanwhile');
}
