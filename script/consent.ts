/**
 * What a browser remembers of a traveller who let the app measure its use. With it the app opens on
 * the tabs; without it the first start asks.
 */
export const consentGiven = (origin: string) => ({
  storageState: {
    cookies: [],
    origins: [
      {origin, localStorage: [{name: 'plain:ANDROID_CONSENT_STATUS', value: '"authorized"'}]},
    ],
  },
});
