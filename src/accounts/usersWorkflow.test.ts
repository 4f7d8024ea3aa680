import {inspect} from 'node:util';
import {get, set} from '@/core/configRegistry';
import {errorOf, type Action} from '@/core/store/actions';
import {openScreen} from '@/core/store/testScreen';
import {startService} from '../../backend/testService';
import * as users from './users';
import {usersWorkflow} from './usersWorkflow';

let service: Awaited<ReturnType<typeof startService>>;
beforeEach(async () => {
  // The backend logs each connection that it breaks on purpose.
  jest.spyOn(console, 'error').mockImplementation();
  service = await startService();
  set('EMAIL_VALIDATION_BASE_URL', get('API_URL')?.replace('api-v1', 'email-validation'));
  set('API_LAYER_TOKEN', 'key of the app');
});
afterEach(() => {
  service.close();
  jest.restoreAllMocks();
});

const open = () => openScreen([users.reducer], {usersWorkflow}, () => undefined);
const refusalOf = (action: Action) =>
  open()
    .request(action)
    .then(() => 'none', users.getRefusalMessage);

const ACCOUNTS = 'postApiV1ValidateUser';
const JUDGE = 'getEmailVerificationCheck';
const checkBoth = users.validateEmailAddressWithApiLayerAndMendix;

test('an address reaches the validation service as it was written, with the key and no token', async () => {
  const {signIn, request} = open();
  signIn('anna', service.tokenOf('anna'));
  const address = 'anna+camper&co@gmial.com';
  expect(await request(checkBoth(address))).toMatchObject({
    result: {format_valid: true, disposable: false, did_you_mean: 'anna+camper&co@gmail.com'},
  });
  const [{headers, url}] = service.traffic.requests(JUDGE);
  expect(headers).toMatchObject({apikey: 'key of the app'});
  expect(headers).not.toHaveProperty('authorization');
  expect(url).not.toMatch('locale');
});

test.each([
  ['taken', 'anna@tarvio.example', {}, 'forms.errors.email.duplicate'],
  [
    'refused for another reason',
    'new@tarvio.example',
    {status: 400},
    'forms.errors.email.duplicate',
  ],
  ['not checked, as the backend fails', 'new@tarvio.example', {status: 500}, 'error.general'],
  ['not checked, as no answer comes', 'new@tarvio.example', {isCutOff: true}, 'error.general'],
])('an address that is %s', async (_, address, fault, message) => {
  service.traffic.disturb(ACCOUNTS, fault);
  expect(await refusalOf(checkBoth(address))).toBe(message);
  expect(await refusalOf(users.validateEmailAddress(address))).toBe(message);
  expect(service.countOf(JUDGE)).toBe(0);
});

test.each([429, 403, 503])('nobody is kept out when the validation answers %s', async (status) => {
  service.traffic.disturb(JUDGE, {status});
  expect(await open().request(checkBoth('new@tarvio.example'))).toMatchObject({
    result: {skipEmailValidation: true},
  });
});

test.each([
  ['finds the address wrong', {status: 404}, 'create-account.invalid.email'],
  ['breaks off', {isCutOff: true}, 'error.general'],
])('a validation that %s', async (_, fault, message) => {
  service.traffic.disturb(JUDGE, fault);
  expect(await refusalOf(checkBoth('new@tarvio.example'))).toBe(message);
});

test.each([
  ['AnnaOnTour', {}, 'forms.errors.screenname.duplicate', 1],
  ['Nobody_yet', {}, 'none', 1],
  ['Nobody yet', {}, 'forms.errors.screenname.invalid', 0],
  ['Nobody', {status: 502}, 'error.general', 1],
])('the name %j', async (name, fault, message, requests) => {
  service.traffic.disturb(ACCOUNTS, fault);
  expect(await refusalOf(users.validateScreenName(name))).toBe(message);
  expect(service.countOf(ACCOUNTS)).toBe(requests);
});

test('a new account speaks the language of the app, and its password stays out of errors', async () => {
  const {speak, request} = open();
  speak('fr');
  const password = 'Camper-2030';
  const user: users.NewUser = {
    emailAddress: 'new@tarvio.example',
    screenName: 'Nobody',
    password,
    confirmPassword: password,
    firstName: '',
    lastName: '',
    gender: null,
    privacyStatement: true,
  };
  await request(users.create({...user, language: 'nl'} as users.NewUser));
  expect(service.traffic.requests('postApiV1Users')).toMatchObject([{body: {language: 'fr'}}]);

  const failure: unknown = await request(users.create(user)).catch(errorOf);
  expect(failure).toMatchObject({type: 'ValidationError', friendlyDescription: ''});
  expect(inspect(failure, {depth: Infinity, showHidden: true})).not.toMatch(password);
});
