import {createHmac, randomUUID, timingSafeEqual} from 'node:crypto';

const PROJECT = 'tarvio';
const CUSTOM_TOKENS =
  'https://identitytoolkit.googleapis.com/google.identity.identitytoolkit.v1.IdentityToolkit';
export const HOUR_S = 3600;

type Claims = Record<string, unknown>;
type IdClaims = Claims & {
  sub: string;
  email?: string;
  firebase: {sign_in_provider: string};
};

/** How somebody signed in, and what the account may do. */
export interface Session {
  uid: string;
  provider: string;
  claims?: Claims;
}

export const now = () => Math.floor(Date.now() / 1000);

/** Signs and checks ID tokens and custom tokens. Neither kind is accepted in place of the other. */
export const createTokens = (key: string) => {
  const createSignature = (text: string) => createHmac('sha256', key).update(text).digest();
  const sign = (claims: Claims) => {
    const text = `${encodeTokenPart({alg: 'HS256', typ: 'JWT'})}.${encodeTokenPart(claims)}`;
    return `${text}.${createSignature(text).toString('base64url')}`;
  };
  const open = (token: string, audience: string) => {
    const [head, body, signature = ''] = token.split('.');
    const expected = createSignature(`${head}.${body}`);
    const given = Buffer.from(signature, 'base64url');
    if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
    const claims = readClaims(token);
    return claims.aud === audience && Number(claims.exp) > now() ? claims : undefined;
  };

  return {
    idToken: ({uid, provider, claims}: Session, email?: string) =>
      sign({
        ...claims,
        iss: `https://securetoken.google.com/${PROJECT}`,
        aud: PROJECT,
        sub: uid,
        user_id: uid,
        email,
        iat: now(),
        auth_time: now(),
        exp: now() + HOUR_S,
        jti: randomUUID(),
        firebase: {identities: {}, sign_in_provider: provider},
      }),
    /** The claims of an ID token. Undefined if it has expired or wasn't signed here. */
    verify: (idToken = '') => open(idToken, PROJECT) as IdClaims | undefined,
    /** Creates a custom token, with which anyone can sign in as this user and get these claims. */
    createCustomToken: (uid: string, claims: Claims = {}) =>
      sign({uid, claims, aud: CUSTOM_TOKENS, exp: now() + HOUR_S}),
    openCustomToken: (token = '') =>
      open(token, CUSTOM_TOKENS) as {uid: string; claims: Claims} | undefined,
  };
};

export type Tokens = ReturnType<typeof createTokens>;

/** Reads the claims of a token without checking its signature. */
export const readClaims = (token: string): Claims =>
  JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString()) as Claims;

export const encodeTokenPart = (value: Claims) =>
  Buffer.from(JSON.stringify(value)).toString('base64url');
