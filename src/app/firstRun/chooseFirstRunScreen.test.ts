import {chooseFirstRunScreen, type Traveller} from './chooseFirstRunScreen';

const consent = 'privacyPermissionRequestScreen';
const onboarding = 'onboardingScreen';
const push = 'pushPermissionRequestScreen';

const defaultTraveller: Traveller = {
  shouldAskConsent: false,
  openCounter: 0,
  isAnonymous: true,
  isSigningIn: false,
  permissionStatus: 'not-determined',
};

test.each<[string, Partial<Traveller>, string | undefined]>([
  ['asks for consent before everything else', {shouldAskConsent: true, openCounter: 1}, consent],
  ['shows no screen at the first start', {}, undefined],
  ['shows the sign-in prompt at the second start', {openCounter: 1}, onboarding],
  [
    'shows no sign-in prompt to users with an account',
    {openCounter: 1, isAnonymous: false},
    undefined,
  ],
  ['shows no sign-in prompt during a sign-in', {openCounter: 1, isSigningIn: true}, undefined],
  ['asks for consent even during a sign-in', {shouldAskConsent: true, isSigningIn: true}, consent],
  ['asks about notifications at later starts', {openCounter: 4}, push],
  [
    'does not ask about notifications again after an answer',
    {openCounter: 4, permissionStatus: 'denied'},
    undefined,
  ],
])('%s', (_, traveller, expected) => {
  expect(chooseFirstRunScreen({...defaultTraveller, ...traveller})).toBe(expected);
});
