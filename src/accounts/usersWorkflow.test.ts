import {inspect} from 'node:util';
import {get, set} from '@/core/configRegistry';
import {errorOf, type Action} from '@/core/store/actions';
import {testHook} from '@/core/store/testHook';
import {startTestServer} from '../../backend/testServer';
import {getFailureReason} from './data/failureReasons';
import * as users from './users';
import {usersWorkflow} from './usersWorkflow';

let service: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  // The backend logs each connection that it breaks on purpose.
  jest.spyOn(console, 'error').mockImplementation();
  service = await startTestServer();
  set('EMAIL_VALIDATION_BASE_URL', get('API_URL')?.replace('api-v1', 'email-validation'));
  set('API_LAYER_TOKEN', 'key of the app');
});
afterEach(() => {
  service.close();
  jest.restoreAllMocks();
});

const open = () => testHook([users.reducer], {usersWorkflow}, () => undefined);
const getReason = (action: Action) =>
  open()
    .request(action)
    .then(() => 'none', getFailureReason);

const ACCOUNT_CHECK = 'postApiV1ValidateUser';
const EMAIL_CHECK = 'getEmailVerificationCheck';
const checkBoth = users.validateEmailAddressWithApiLayerAndMendix;

test('sends an address unchanged to the validation service, with the API key but no token', async () => {
  const {signIn, request} = open();
  signIn('anna', service.tokenOf('anna'));
  const address = 'anna+camper&co@gmial.com';
  expect(await request(checkBoth(address))).toMatchObject({
    result: {format_valid: true, disposable: false, did_you_mean: 'anna+camper&co@gmail.com'},
  });
  const [{headers, url}] = service.traffic.requests(EMAIL_CHECK);
  expect(headers).toMatchObject({apikey: 'key of the app'});
  expect(headers).not.toHaveProperty('authorization');
  expect(url).not.toMatch('locale');
});

test.each([
  ['taken', 'anna@tarvio.example', {}, 'emailTaken'],
  ['rejected for another reason', 'new@tarvio.example', {status: 400}, 'emailTaken'],
  ['not checked because the backend fails', 'new@tarvio.example', {status: 500}, 'serviceFailed'],
  [
    'not checked because the connection is lost',
    'new@tarvio.example',
    {isCutOff: true},
    'noConnection',
  ],
])('rejects an address that is %s, with the reason', async (_, address, fault, reason) => {
  service.traffic.setFault(ACCOUNT_CHECK, fault);
  expect(await getReason(checkBoth(address))).toBe(reason);
  expect(await getReason(users.validateEmailAddress(address))).toBe(reason);
  expect(service.countRequests(EMAIL_CHECK)).toBe(0);
});

test.each([429, 403, 503])(
  'accepts the address if the validation service responds with %s',
  async (status) => {
    service.traffic.setFault(EMAIL_CHECK, {status});
    expect(await open().request(checkBoth('new@tarvio.example'))).toMatchObject({
      result: {skipEmailValidation: true},
    });
  },
);

test.each([
  ['finds the address invalid', {status: 404}, 'emailInvalid'],
  ['loses its connection', {isCutOff: true}, 'noConnection'],
])('rejects the address after a validation that %s', async (_, fault, reason) => {
  service.traffic.setFault(EMAIL_CHECK, fault);
  expect(await getReason(checkBoth('new@tarvio.example'))).toBe(reason);
});

test.each([
  ['AnnaOnTour', {}, 'screenNameTaken', 1],
  ['Nobody_yet', {}, 'none', 1],
  ['Nobody yet', {}, 'screenNameInvalid', 0],
  ['Nobody', {status: 502}, 'serviceFailed', 1],
])('validates the screen name %j', async (name, fault, reason, requests) => {
  service.traffic.setFault(ACCOUNT_CHECK, fault);
  expect(await getReason(users.validateScreenName(name))).toBe(reason);
  expect(service.countRequests(ACCOUNT_CHECK)).toBe(requests);
});

test('creates the account in the language of the app, and keeps the password out of errors', async () => {
  const {setLocale, request} = open();
  setLocale('fr');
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
  expect(failure).toMatchObject({
    type: 'ValidationError',
    errorKey: 'accountRefused',
    friendlyDescription: 'error.general',
  });
  expect(inspect(failure, {depth: Infinity, showHidden: true})).not.toMatch(password);
});
