import * as auth from '@/core/auth';
import {NetworkMode, updateNetworkMode} from '@/core/network/networkSlice';
import type {Action} from '@/core/store/actions';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {secureStorage} from '@/platform/settings';
import {
  exchangeToken,
  anna,
  logInAsBen,
  logInAsCarla,
  start,
  advanceTime,
  getPasswordSignIn,
  getCustomTokenSignIn,
  getAnonymousSignIn,
  getTokenRequest,
  holdBack,
  type App,
  type Step,
} from './testSignIn';

describe('a late response does not replace the user:', () => {
  type Race = [
    name: string,
    slow: (app: App) => jest.Mock,
    first: Step,
    then: Step,
    winner: string,
  ];
  const toStep = (login: () => Action) => (app: App) => app.dispatch(login());
  const logOut: Step = ({dispatch}) => dispatch(auth.logout());
  const readToken: Step = ({dispatch}) => dispatch(auth.refreshToken(false));
  const renew: Step = ({dispatch}) => dispatch(updateNetworkMode(NetworkMode.ONLINE));

  it.each<Race>([
    ['password, after a logout', getPasswordSignIn, toStep(logInAsBen), logOut, 'visitor'],
    ['token exchange, after a logout', () => exchangeToken, toStep(logInAsBen), logOut, 'visitor'],
    [
      'token exchange, after another sign-in',
      () => exchangeToken,
      toStep(logInAsBen),
      toStep(logInAsCarla),
      'carla',
    ],
    ['renewal, after a logout', () => exchangeToken, renew, logOut, 'visitor'],
    ['renewal, after another sign-in', () => exchangeToken, renew, toStep(logInAsCarla), 'carla'],
    ['renewed token, after a logout', getCustomTokenSignIn, renew, logOut, 'visitor'],
    ['token, after a logout', getTokenRequest, readToken, logOut, 'visitor'],
    ['logout, after another sign-in', getAnonymousSignIn, logOut, toStep(logInAsBen), 'ben'],
  ])('%s', async (_, slow, first, then, winner) => {
    const app = await start(createFakeAuth(anna));
    const release = holdBack(slow(app));
    const outcome = Promise.allSettled([first(app)]);
    await advanceTime();
    await Promise.all([then(app), advanceTime(1000)]);
    release();
    await advanceTime(1000);
    await outcome;

    expect(app.uid()).toMatch(winner);
    expect(app.service.currentUser()?.uid).toMatch(winner);
    expect(app.token()).toMatch(winner);
    expect(await secureStorage.get(auth.STORED_TOKENRESULT_KEY)).toMatchObject({
      token: app.token(),
    });
  });
});
