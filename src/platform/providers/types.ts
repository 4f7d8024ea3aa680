/** Sign-in with other services. Undefined: the traveller backed out. */
export interface Providers {
  /** Once, before the first `google`. */
  configureGoogle: (webClientId: string | undefined) => void;
  google: () => Promise<{idToken: string} | undefined>;
  apple: () => Promise<
    {user: string; email: string | null; identityToken: string; nonce: string} | undefined
  >;
  /** Whether this person lets the app sign them in with Apple. */
  isAppleAuthorized: (user: string) => Promise<boolean>;
  /** What the sign-in service needs to end that. Apple asks the traveller first. */
  appleAuthorizationCode: (user: string) => Promise<string | undefined>;
}
