import {inspect} from 'node:util';
import {get, set} from '@/core/configRegistry';
import {errorOf, type Action} from '@/core/store/actions';
import {testHook} from '@/core/store/testHook';
import {startTestServer} from '../../backend/testServer';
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
const getRejection = (action: Action) =>
  open()
    .request(action)
    .then(() => 'none', users.getRejectionMessage);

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
  ['taken', 'anna@tarvio.example', {}, 'forms.errors.email.duplicate'],
  [
    'rejected for another reason',
    'new@tarvio.example',
    {status: 400},
    'forms.errors.email.duplicate',
  ],
  ['not checked because the backend fails', 'new@tarvio.example', {status: 500}, 'error.general'],
  [
    'not checked because the connection is lost',
    'new@tarvio.example',
    {isCutOff: true},
    'error.general',
  ],
])('shows the right error for an address that is %s', async (_, address, fault, message) => {
  service.traffic.setFault(ACCOUNT_CHECK, fault);
  expect(await getRejection(checkBoth(address))).toBe(message);
  expect(await getRejection(users.validateEmailAddress(address))).toBe(message);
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
  ['finds the address invalid', {status: 404}, 'create-account.invalid.email'],
  ['loses its connection', {isCutOff: true}, 'error.general'],
])('rejects the address after a validation that %s', async (_, fault, message) => {
  service.traffic.setFault(EMAIL_CHECK, fault);
  expect(await getRejection(checkBoth('new@tarvio.example'))).toBe(message);
});

test.each([
  ['AnnaOnTour', {}, 'forms.errors.screenname.duplicate', 1],
  ['Nobody_yet', {}, 'none', 1],
  ['Nobody yet', {}, 'forms.errors.screenname.invalid', 0],
  ['Nobody', {status: 502}, 'error.general', 1],
])('validates the screen name %j', async (name, fault, message, requests) => {
  service.traffic.setFault(ACCOUNT_CHECK, fault);
  expect(await getRejection(users.validateScreenName(name))).toBe(message);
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
  expect(failure).toMatchObject({type: 'ValidationError', friendlyDescription: ''});
  expect(inspect(failure, {depth: Infinity, showHidden: true})).not.toMatch(password);
});
