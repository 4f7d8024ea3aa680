import {chooseFirstRunScreen, type Traveller} from './chooseFirstRunScreen';

const consent = 'privacyPermissionRequestScreen';
const onboarding = 'onboardingScreen';
const push = 'pushPermissionRequestScreen';

const anybody: Traveller = {
  shouldAskConsent: false,
  openCounter: 0,
  isAnonymous: true,
  isSigningIn: false,
  permissionStatus: 'not-determined',
};

test.each<[string, Partial<Traveller>, string | undefined, string[]?]>([
  ['consent comes before everything else', {shouldAskConsent: true, openCounter: 1}, consent],
  ['the very first start greets nobody', {}, undefined],
  ['the second start invites to sign up', {openCounter: 1}, onboarding],
  ['who has an account is not invited', {openCounter: 1, isAnonymous: false}, undefined],
  ['nor who is about to sign in anyway', {openCounter: 1, isSigningIn: true}, undefined],
  ['but they are asked for consent', {shouldAskConsent: true, isSigningIn: true}, consent],
  ['later starts ask about notifications', {openCounter: 4}, push],
  ['an answer is not asked for twice', {openCounter: 4, permissionStatus: 'denied'}, undefined],
  [
    'a missing screen is skipped',
    {shouldAskConsent: true, openCounter: 4},
    push,
    [onboarding, push],
  ],
])('%s', (_, traveller, expected, registered = [consent, onboarding, push]) => {
  const choice = chooseFirstRunScreen({...anybody, ...traveller}, (name) =>
    registered.includes(name),
  );
  expect(choice).toBe(expected);
});
