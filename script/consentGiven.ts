/**
 * The storage of a browser whose user has agreed to analytics. With it the app opens on the tabs,
 * without it the first start shows the consent screen.
 */
export const consentGiven = (origin: string) => ({
  storageState: {
    cookies: [],
    origins: [
      {origin, localStorage: [{name: 'plain:ANDROID_CONSENT_STATUS', value: '"authorized"'}]},
    ],
  },
});
