import type {Persistence, ReactNativeAsyncStorage} from '@firebase/auth';

// Part of the phones' build, but missing from the published types.
declare module '@firebase/auth' {
  export function getReactNativePersistence(storage: ReactNativeAsyncStorage): Persistence;
}
