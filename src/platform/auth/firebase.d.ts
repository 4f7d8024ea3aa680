import type {Persistence, ReactNativeAsyncStorage} from '@firebase/auth';

// The package has this function on phones, but its published types lack it.
declare module '@firebase/auth' {
  export function getReactNativePersistence(storage: ReactNativeAsyncStorage): Persistence;
}
