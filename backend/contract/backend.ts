import type {Traffic} from '../faults';
import type {SignIn} from '../signIn/signIn';
import type {State} from '../state';

/** What the services of one backend share. */
export interface Backend {
  /** Data that users have created or changed. */
  state: State;
  /** The accounts, and custom tokens for them. */
  signIn: SignIn;
  traffic: Traffic;
  /** Called for bugs in the backend: responses that break the contract, and handlers that throw. */
  reportBug: (message: string) => void;
}

/** Lets services read the backend from Hono's context, as `c.var.backend`. */
export type Environment = {Variables: {backend: Backend}};
