import {createResolvableActionsDomain, type ActionOf} from '@/core/store/actions';
import {createDraftReducer, getSlice, type RootState} from '@/core/store/draftReducer';
import type {TrackingStatus} from '@/platform/tracking/types';

type Privacy = {trackingStatus: TrackingStatus};

/** Where the choice is kept on phones without a tracking prompt of their own. */
export const ANDROID_CONSENT_STATUS_KEY = 'ANDROID_CONSENT_STATUS';

export const [initialize, initializeSuccess, initializeFail] = createResolvableActionsDomain(
  'privacy',
)('initialize', {
  init: () => ({}),
  resolve: (status: TrackingStatus) => ({status}),
  reject: (error: unknown) => ({error}),
});

export const reducer = createDraftReducer<Privacy>(
  'privacy',
  {
    [String(initializeSuccess)]: (draft, {status}: ActionOf<typeof initializeSuccess>) => {
      draft.trackingStatus = status;
    },
  },
  {trackingStatus: 'not-determined'},
);

export const getTrackingStatus = (state: RootState) => getSlice(reducer)(state).trackingStatus;
