import {
  createActionDomain,
  createResolvableActionsDomain,
  type ActionOf,
} from '@/core/store/actions';
import {createDraftReducer, getSlice, type RootState} from '@/core/store/draftReducer';

/** After `DENIED` the app may ask again. `BLOCKED` can be changed only in the phone's settings. */
export const Permissions = {
  GRANTED: 'GRANTED',
  DENIED: 'DENIED',
  BLOCKED: 'BLOCKED',
  UNAVAILABLE: 'UNAVAILABLE',
} as const;
export type Permissions = keyof typeof Permissions;

/** The storage key of the last known position, which is stored encrypted. */
export const LOCATION_FILE_KEY = 'location';

type Geolocation = {
  position: {latitude?: number; longitude?: number};
  permission: Permissions;
};

const createRequest = createResolvableActionsDomain('geolocation');

/** Shows the system's permission prompt, if the system still allows that. */
export const [requestPermission, requestPermissionSuccess, requestPermissionFail] = createRequest(
  'requestPermission',
  {
    init: () => ({}),
    resolve: () => ({status: Permissions.GRANTED}),
    reject: (error: unknown, status: Permissions = Permissions.UNAVAILABLE) => ({error, status}),
  },
);
/** Resolves with a token. The position is watched until every token has been given back. */
export const [watchGeolocation, watchGeolocationSuccess, watchGeolocationFail] = createRequest(
  'watchGeolocation',
  {
    init: () => ({}),
    resolve: (token: number) => ({token}),
    reject: (error: unknown) => ({error}),
  },
);
export const [unWatchGeolocation, unWatchGeolocationSuccess] = createRequest('unWatchGeolocation', {
  init: (token?: number) => ({token}),
  resolve: (token?: number) => ({token}),
  reject: (error: unknown) => ({error}),
});
export const updateGeolocation = createActionDomain('geolocation')(
  'updateGeolocation',
  (latitude: number, longitude: number) => ({latitude, longitude}),
);

export const reducer = createDraftReducer<Geolocation>(
  'geolocation',
  {
    [String(updateGeolocation)]: (
      draft,
      {latitude, longitude}: ActionOf<typeof updateGeolocation>,
    ) => {
      draft.position = {latitude, longitude};
    },
    [String(requestPermissionSuccess)]: (draft) => {
      draft.permission = Permissions.GRANTED;
    },
    [String(requestPermissionFail)]: (draft, {status}: ActionOf<typeof requestPermissionFail>) => {
      draft.permission = status;
    },
  },
  {position: {}, permission: Permissions.UNAVAILABLE},
);

const getGeolocation = getSlice(reducer);
export const getPosition = (state: RootState) => getGeolocation(state).position;
export const getPermission = (state: RootState) => getGeolocation(state).permission;
