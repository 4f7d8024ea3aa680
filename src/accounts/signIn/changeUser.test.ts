import * as auth from '@/core/auth';
import {NetworkMode, updateNetworkMode} from '@/core/network/networkSlice';
import type {Action} from '@/core/store/actions';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {secret} from '@/platform/settings';
import {
  exchangeToken,
  anna,
  asBen,
  asCarla,
  start,
  pass,
  byPassword,
  byCustomToken,
  anonymously,
  readToken,
  hold,
  type App,
  type Act,
} from './testSignIn';

describe('an answer that comes too late', () => {
  type Race = [name: string, slow: (app: App) => jest.Mock, first: Act, then: Act, winner: string];
  const logIn = (login: () => Action) => (app: App) => app.dispatch(login());
  const logOut: Act = ({dispatch}) => dispatch(auth.logout());
  const read: Act = ({dispatch}) => dispatch(auth.refreshToken(false));
  const renew: Act = ({dispatch}) => dispatch(updateNetworkMode(NetworkMode.ONLINE));

  it.each<Race>([
    ['password, then logout', byPassword, logIn(asBen), logOut, 'visitor'],
    ['exchange, then logout', () => exchangeToken, logIn(asBen), logOut, 'visitor'],
    ['exchange, then another sign-in', () => exchangeToken, logIn(asBen), logIn(asCarla), 'carla'],
    ['renewal, then logout', () => exchangeToken, renew, logOut, 'visitor'],
    ['renewal, then another sign-in', () => exchangeToken, renew, logIn(asCarla), 'carla'],
    ['custom sign-in of a renewal, then logout', byCustomToken, renew, logOut, 'visitor'],
    ['token, then logout', readToken, read, logOut, 'visitor'],
    ['logout, then a sign-in', anonymously, logOut, logIn(asBen), 'ben'],
  ])('%s', async (_, slow, first, then, winner) => {
    const app = await start(createFakeAuth(anna));
    const answer = hold(slow(app));
    const outcome = Promise.allSettled([first(app)]);
    await pass();
    await Promise.all([then(app), pass(1000)]);
    answer();
    await pass(1000);
    await outcome;

    expect(app.uid()).toMatch(winner);
    expect(app.service.currentUser()?.uid).toMatch(winner);
    expect(app.token()).toMatch(winner);
    expect(await secret.get(auth.STORED_TOKENRESULT_KEY)).toMatchObject({token: app.token()});
  });
});
