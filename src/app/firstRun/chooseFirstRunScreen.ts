import {SCREENS} from '@/core/screens';
import type {PushStatus} from '@/platform/externalServices/types';

export type Traveller = {
  shouldAskConsent: boolean;
  openCounter: number;
  isAnonymous: boolean;
  /** The sign-in is already open, for example after a link to a page that needs an account. */
  isSigningIn: boolean;
  permissionStatus: PushStatus;
};

/** The first that fits wins. */
const rules = [
  {
    screen: SCREENS.privacyPermissionRequest,
    matches: ({shouldAskConsent}: Traveller) => shouldAskConsent,
  },
  {
    screen: SCREENS.onboarding,
    matches: ({openCounter, isAnonymous, isSigningIn}: Traveller) =>
      openCounter === 1 && isAnonymous && !isSigningIn,
  },
  {
    screen: SCREENS.pushPermissionRequest,
    matches: ({openCounter, permissionStatus}: Traveller) =>
      openCounter >= 2 && permissionStatus === 'not-determined',
  },
];

export const chooseFirstRunScreen = (traveller: Traveller) =>
  rules.find(({matches}) => matches(traveller))?.screen;
