import {createHash, randomUUID} from 'node:crypto';
import {
  addAccount,
  findByEmail,
  openSession,
  hashPassword,
  throwSignInError,
  type Service,
} from './service';
import {HOUR_S, now, readClaims} from './tokens';

type Body = Record<string, string | undefined>;
type Call = (service: Service, body: Body, language?: string) => object;

const signUp: Call = (service, {email, password}) => {
  if (!email) return openSession(service, addAccount(service, {}), 'anonymous');
  if (!/^\S+@\S+\.\S+$/.test(email)) throwSignInError('INVALID_EMAIL');
  if (findByEmail(service, email)) throwSignInError('EMAIL_EXISTS');
  const user = addAccount(service, {email, password: requireStrongPassword(password)});
  return openSession(service, user, 'password');
};

/** An unknown address gives the same error as a wrong password, to hide who has an account. */
const signInWithPassword: Call = (service, {email, password = ''}) => {
  const user = findByEmail(service, email) ?? throwSignInError('INVALID_LOGIN_CREDENTIALS');
  const {salt, hash} = user.password ?? throwSignInError('INVALID_LOGIN_CREDENTIALS');
  if (hashPassword(password, salt).hash !== hash) throwSignInError('INVALID_LOGIN_CREDENTIALS');
  return openSession(service, user, 'password');
};

const signInWithCustomToken: Call = (service, {token}) => {
  const {uid, claims} =
    service.tokens.openCustomToken(token) ?? throwSignInError('INVALID_CUSTOM_TOKEN');
  const user = service.users.get(uid) ?? addAccount(service, {localId: uid});
  return openSession(service, user, 'custom', claims);
};

/** Doesn't check signatures: the mocks of Google and Apple issue unsigned tokens. */
const signInWithIdp: Call = (service, {postBody}) => {
  const form = new URLSearchParams(postBody);
  const providerId = form.get('providerId') ?? throwSignInError('INVALID_IDP_RESPONSE');
  const person = readPerson(form.get('id_token'));
  const nonce = form.get('nonce');
  if (nonce && person.nonce !== createHash('sha256').update(nonce).digest('hex')) {
    throwSignInError('MISSING_OR_INVALID_NONCE');
  }
  const known = findByEmail(service, person.email);
  const user = known ?? addAccount(service, {email: person.email, displayName: person.name});
  const rawIds = {...user.rawIds, [providerId]: person.sub};
  service.users.set(user.localId, {...user, rawIds});
  return {
    ...openSession(service, user, providerId),
    providerId,
    federatedId: person.sub,
    isNewUser: !known,
    rawUserInfo: JSON.stringify(person),
  };
};

const lookup: Call = (service, {idToken}) => {
  const {password: _, rawIds = {}, ...user} = accountByIdToken(service, idToken);
  const others = Object.entries(rawIds).map(([providerId, rawId]) => ({providerId, rawId}));
  const own = user.email ? [{providerId: 'password', email: user.email}] : [];
  return {users: [{...user, providerUserInfo: [...own, ...others]}]};
};

const deleteAccount: Call = (service, {idToken}) => {
  service.users.delete(accountByIdToken(service, idToken).localId);
  return {};
};

const sendOobCode: Call = (service, {email = '', requestType}, language) => {
  if (!findByEmail(service, email)) throwSignInError('EMAIL_NOT_FOUND');
  const oobCode = randomUUID();
  service.codes.set(oobCode, {email, requestType, language, sent: now(), oobCode});
  return {email};
};

const resetPassword: Call = (service, {oobCode = '', newPassword}) => {
  const code = service.codes.get(oobCode) ?? throwSignInError('INVALID_OOB_CODE');
  if (code.sent + HOUR_S < now()) throwSignInError('EXPIRED_OOB_CODE');
  if (newPassword) {
    const user = findByEmail(service, code.email) ?? throwSignInError('EMAIL_NOT_FOUND');
    service.users.set(user.localId, {
      ...user,
      password: hashPassword(requireStrongPassword(newPassword)),
    });
    service.codes.delete(oobCode);
  }
  return {email: code.email, requestType: code.requestType};
};

export const calls = {
  signUp,
  signInWithPassword,
  signInWithCustomToken,
  signInWithIdp,
  lookup,
  delete: deleteAccount,
  sendOobCode,
  resetPassword,
};

export const accountByIdToken = ({users, tokens}: Service, idToken?: string) =>
  users.get(tokens.verify(idToken)?.sub ?? '') ?? throwSignInError('INVALID_ID_TOKEN');

const requireStrongPassword = (password = '') =>
  password.length >= 6
    ? password
    : throwSignInError('WEAK_PASSWORD : Password should be at least 6 characters');

type Person = Partial<Record<'sub' | 'email' | 'name' | 'nonce', string>>;
const readPerson = (token: string | null): Person => {
  try {
    return readClaims(token ?? '');
  } catch {
    return throwSignInError('INVALID_IDP_RESPONSE');
  }
};
