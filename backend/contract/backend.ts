import type {Traffic} from '../faults';
import type {SignIn} from '../signIn';
import type {State} from '../state';

/** What the services of one backend share. */
export interface Backend {
  /** What users changed. */
  state: State;
  /** The accounts, and custom tokens for them. */
  signIn: SignIn;
  traffic: Traffic;
  /** Hears of faults in the backend itself: answers that break the contract, handlers that throw. */
  complain: (complaint: string) => void;
}

/** How the router hands it on to a service. */
export type Environment = {Variables: {backend: Backend}};
