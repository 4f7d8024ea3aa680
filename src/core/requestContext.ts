import {createSelector} from 'reselect';
import {select} from 'typed-redux-saga';
import {getId, getIdToken} from './auth';
import {getLocale} from './configs/configsSlice';
import type {RootState} from './store/draftReducer';

/** Undefined until there is a token, so that requests sent without one are repeated with it. */
const getUserId = (state: RootState) => (getIdToken(state) ? getId(state) : undefined);

/**
 * The user and the language that a request is sent for. Its response is valid only for them. The
 * object keeps its identity until one of them changes.
 */
export const getRequestContext = createSelector([getUserId, getLocale], (userId, locale) => ({
  userId,
  locale,
}));
export type RequestContext = ReturnType<typeof getRequestContext>;

/**
 * Call it in a workflow after each response that belongs to one user: it throws if the user has
 * changed since the request. A change of the language does no harm: the success action contains
 * `requestContext.locale`, and the reducer stores the response under that language.
 *
 *     const requestContext = yield* select(getRequestContext);
 *     const {data} = yield* fetchPoiById(id, requestContext.locale);
 *     yield* throwIfUserChanged(requestContext);
 *     yield* put(request.resolve(id, data, requestContext.locale));
 */
export function* throwIfUserChanged({userId}: RequestContext) {
  if ((yield* select(getUserId)) !== userId) throw new Error('The user has changed meanwhile');
}
