/** Sign-in with Google or Apple. Resolves with undefined if the traveller cancels. */
export interface SignInProviders {
  /** Call it once, before the first `google`. */
  configureGoogle: (webClientId: string | undefined) => void;
  google: () => Promise<{idToken: string} | undefined>;
  apple: () => Promise<
    {user: string; email: string | null; identityToken: string; nonce: string} | undefined
  >;
  /** Whether this user still allows the app to sign them in with Apple. */
  isAppleAuthorized: (user: string) => Promise<boolean>;
  /** A code to revoke that permission with. Apple first asks the traveller to confirm. */
  appleAuthorizationCode: (user: string) => Promise<string | undefined>;
}
