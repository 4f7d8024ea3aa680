/** Sign-in with other services. Undefined: the traveller backed out. */
export interface Providers {
  google(): Promise<{idToken: string} | undefined>;
  apple(): Promise<
    {user: string; email: string | null; identityToken: string; nonce: string} | undefined
  >;
  appleAuthorizationCode(user: string): Promise<string | undefined>;
}
