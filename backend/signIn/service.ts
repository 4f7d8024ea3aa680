import {randomUUID, scryptSync} from 'node:crypto';
import type {Collection} from '../state';
import {HOUR_S, type Session, type Tokens} from './tokens';

export interface Account {
  localId: string;
  createdAt: string;
  email?: string;
  displayName?: string;
  password?: {salt: string; hash: string};
  disabled?: boolean;
  /** The user's ids at Google and Apple, by provider. */
  rawIds?: Partial<Record<string, string>>;
}
export interface NewAccount extends Partial<Pick<Account, 'localId' | 'displayName' | 'disabled'>> {
  email?: string;
  password?: string | ReturnType<typeof hashPassword>;
}

/** A code to reset a password. No e-mail is sent: the codes are listed at `/test/oobCodes`. */
interface ResetCode {
  email: string;
  requestType?: string;
  language?: string;
  sent: number;
  oobCode: string;
}

export interface Service {
  tokens: Tokens;
  users: Collection<Account>;
  /** By refresh token. */
  sessions: Collection<Session>;
  /** By the code itself. */
  codes: Collection<ResetCode>;
  /** Users who have signed in with Apple before, by their ids at Apple. */
  appleUsers: Collection<true>;
}

/** The message must be an error code that the Firebase SDK knows. */
export class SignInError extends Error {}
export const throwSignInError = (message: string): never => {
  throw new SignInError(message);
};

export const addAccount = ({users}: Service, account: NewAccount) => {
  const {localId = randomUUID(), email, password, ...rest} = account;
  const user: Account = {
    ...rest,
    localId,
    createdAt: `${Date.now()}`,
    email: email?.toLowerCase(),
    password: typeof password === 'string' ? hashPassword(password) : password,
  };
  users.set(localId, user);
  return user;
};

export const findByEmail = ({users}: Service, email?: string) =>
  [...users.values()].find((user) => user.email && user.email === email?.toLowerCase());

/** Only a salted hash of a password is kept. */
export const hashPassword = (password: string, salt: string = randomUUID()) => ({
  salt,
  hash: scryptSync(password, salt, 32).toString('hex'),
});

export const openSession = (
  {tokens, sessions}: Service,
  user: Account,
  provider: string,
  claims?: Session['claims'],
) => {
  if (user.disabled) throwSignInError('USER_DISABLED');
  const session = {uid: user.localId, provider, claims};
  const refreshToken = randomUUID();
  sessions.set(refreshToken, session);
  return {
    idToken: tokens.idToken(session, user.email),
    refreshToken,
    expiresIn: `${HOUR_S}`,
    localId: user.localId,
    email: user.email,
  };
};

export const renewSession = ({tokens, sessions, users}: Service, refreshToken: string) => {
  const session = sessions.get(refreshToken) ?? throwSignInError('INVALID_REFRESH_TOKEN');
  const user = users.get(session.uid) ?? throwSignInError('USER_NOT_FOUND');
  if (user.disabled) throwSignInError('USER_DISABLED');
  const idToken = tokens.idToken(session, user.email);
  return {
    access_token: idToken,
    id_token: idToken,
    refresh_token: refreshToken,
    expires_in: `${HOUR_S}`,
    user_id: user.localId,
    token_type: 'Bearer',
  };
};
