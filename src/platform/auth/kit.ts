import {initializeApp} from '@firebase/app';
import {
  connectAuthEmulator,
  initializeAuth,
  onIdTokenChanged,
  signInAnonymously,
} from '@firebase/auth';
import {device} from '../device';
import {persistence} from './persistence';
import type {Auth, AuthUser} from './types';

const apiKey = process.env.EXPO_PUBLIC_FIREBASE_API_KEY;
const projectId = process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID;

// Our own backend accepts any key, but the kit insists on one.
const service = initializeAuth(initializeApp({apiKey: apiKey ?? 'none', projectId}), {persistence});
if (!apiKey && device.backendUrl) {
  connectAuthEmulator(service, device.backendUrl, {disableWarnings: true});
}

export const auth: Auth = {
  onIdTokenChanged: (listener) =>
    onIdTokenChanged(service, (user) => {
      // The kit changes its user in place; the store needs a record that stays as it is.
      listener(user && pickUser(user));
    }),
  getIdTokenResult: async (forceRefresh) => {
    await service.authStateReady();
    if (!service.currentUser) throw new Error('Nobody is signed in');
    return service.currentUser.getIdTokenResult(forceRefresh);
  },
  getIdToken: async () => {
    await service.authStateReady();
    return service.currentUser && service.currentUser.getIdToken();
  },
  signInAnonymously: async () => {
    await signInAnonymously(service);
  },
  setLanguageCode: (code) => {
    service.languageCode = code;
  },
};

const pickUser = ({uid, isAnonymous, email, displayName}: AuthUser): AuthUser => ({
  uid,
  isAnonymous,
  email,
  displayName,
});
