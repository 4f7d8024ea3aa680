import type {Auth, IdTokenResult, User} from '@firebase/auth';
import {createTokenReader} from './tokenReader';

/** A user whose tokens arrive when `resolveTokens` is called. */
const createUser = (uid: string) => {
  const requests: ((result: IdTokenResult) => void)[] = [];
  const getIdTokenResult = jest.fn(
    () => new Promise<IdTokenResult>((resolve) => requests.push(resolve)),
  );
  const resolveTokens = () => {
    requests.splice(0).forEach((answer, i) => answer({token: `${uid} ${i}`} as IdTokenResult));
  };
  return {
    user: {uid, getIdTokenResult} as unknown as User,
    getIdTokenResult,
    resolveTokens,
  };
};
const open = (user: User | null) => {
  const service: {currentUser: User | null} = {currentUser: user};
  return {service, read: createTokenReader(service as Auth).read};
};

it('shares one token request between simultaneous callers, but not with later ones', async () => {
  const anna = createUser('anna');
  const {read} = open(anna.user);
  const results = Promise.all([read(true), read(false), read(true)]);
  anna.resolveTokens();
  expect((await results).map((result) => result?.token)).toEqual(Array(3).fill('anna 0'));
  void read(false);
  expect(anna.getIdTokenResult.mock.calls).toEqual([[true], [false]]);
});

it('starts a forced refresh even if a normal request is running', () => {
  const anna = createUser('anna');
  const {read} = open(anna.user);
  void read(false);
  void read(true);
  expect(anna.getIdTokenResult.mock.calls).toEqual([[false], [true]]);
});

it.each([
  ['nobody', null, undefined],
  ['ben', createUser('ben'), 'ben 0'],
])('returns no token of a former user if the current user is %s', async (_, next, token) => {
  const anna = createUser('anna');
  const {service, read} = open(anna.user);
  const answer = read(false);
  service.currentUser = next && next.user;
  anna.resolveTokens();
  await new Promise(setImmediate);
  next?.resolveTokens();
  expect((await answer)?.token).toBe(token);
});
