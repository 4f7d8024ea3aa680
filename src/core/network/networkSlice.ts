import {createActionDomain, createResolvableActionsDomain, type ActionOf} from '../store/actions';
import {createDraftReducer, getSlice, type RootState} from '../store/draftReducer';

/**
 * Whether the app uses its online services, or only the countries downloaded to the phone. The
 * start sets the mode once; after that only the traveller changes it.
 */
export const NetworkMode = {NOT_SET: 'NOT_SET', ONLINE: 'ONLINE', OFFLINE: 'OFFLINE'} as const;
export type NetworkMode = keyof typeof NetworkMode;

const NetworkConnectionType = {
  NONE: 'none',
  UNKNOWN: 'unknown',
  CELLULAR: 'cellular',
  WIFI: 'wifi',
  BLUETOOTH: 'bluetooth',
  ETHERNET: 'ethernet',
  WIMAX: 'wimax',
  VPN: 'vpn',
  OTHER: 'other',
} as const;
export type NetworkConnectionType =
  (typeof NetworkConnectionType)[keyof typeof NetworkConnectionType];

export type NetworkInfo = {
  mode: NetworkMode;
  type: NetworkConnectionType;
  /** Absent while the phone cannot tell. */
  isConnected?: boolean;
};
export type ConnectionState = Pick<NetworkInfo, 'type' | 'isConnected'>;

export const [initialize, initializeSuccess, initializeFail] = createResolvableActionsDomain(
  'network',
)('initialize', {
  init: () => ({}),
  resolve: () => ({}),
  reject: (error: unknown) => ({error}),
});
const createAction = createActionDomain('network');
export const updateNetworkState = createAction(
  'updateNetworkState',
  (networkInfo: ConnectionState) => ({
    networkInfo,
  }),
);
export const updateNetworkMode = createAction('updateNetworkMode', (mode: NetworkMode) => ({mode}));

export const reducer = createDraftReducer<NetworkInfo>(
  'network',
  {
    [String(updateNetworkState)]: (draft, {networkInfo}: ActionOf<typeof updateNetworkState>) => {
      draft.type = networkInfo.type;
      draft.isConnected = networkInfo.isConnected;
    },
    [String(updateNetworkMode)]: (draft, {mode}: ActionOf<typeof updateNetworkMode>) => {
      draft.mode = mode;
    },
  },
  {mode: NetworkMode.NOT_SET, type: NetworkConnectionType.UNKNOWN, isConnected: undefined},
);

export const getNetworkInfo = getSlice(reducer);
export const getNetworkMode = (state: RootState) => getNetworkInfo(state).mode;
