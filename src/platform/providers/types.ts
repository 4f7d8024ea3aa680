/** Sign-in with other services. Undefined: the traveller backed out. */
export interface Providers {
  /** Once, before the first `google`. */
  configureGoogle: (webClientId: string | undefined) => void;
  google: () => Promise<{idToken: string} | undefined>;
  apple: () => Promise<
    {user: string; email: string | null; identityToken: string; nonce: string} | undefined
  >;
}
