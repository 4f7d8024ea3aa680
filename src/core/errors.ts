import {outside} from '@/platform/outside';
import {log} from './log';

type Options = {
  /** A caught failure, whose message and kind the new error takes over. */
  error?: unknown;
  message?: string;
  /** The id of a message for the traveller. */
  friendlyDescription?: string;
  /** For developers and logs. */
  technicalDescription?: string;
  /** Names the failure as the server reported it. */
  errorKey?: string;
  extras?: Record<string, unknown>;
};

/** What workflows reject with, so that screens can tell the traveller and the crash reporter the developers. */
export class BaseError extends Error {
  /** Not the class's own name: that is shortened in the bundle. */
  protected static kind = 'BaseError';

  readonly friendlyDescription: string;
  readonly technicalDescription: string;
  readonly extras?: Record<string, unknown>;
  readonly errorKey: string;
  /** The kind of the first error of this family, however often it was wrapped. */
  readonly type: string;

  constructor({error, message = UNSPECIFIED, ...rest}: Options = {}) {
    super(messageOf(error) || message);
    this.friendlyDescription = rest.friendlyDescription ?? '';
    this.technicalDescription = rest.technicalDescription ?? '';
    this.extras = rest.extras;
    this.errorKey = rest.errorKey ?? '';
    this.type =
      error instanceof BaseError ? error.type : (this.constructor as typeof BaseError).kind;
  }

  /** Hands the error to the crash reporter and gives the id of the report. */
  report() {
    const {friendlyDescription, technicalDescription} = this;
    outside.crashes.setTag('errorType', this.type);
    outside.crashes.setExtras({friendlyDescription, technicalDescription});
    return outside.crashes.capture(this);
  }

  print() {
    const {type: name, message, friendlyDescription, technicalDescription} = this;
    log.error({name, message, friendlyDescription, technicalDescription}, this.stack);
  }
}

/** A backend request failed or gave nothing usable. */
export class NetworkError extends BaseError {
  protected static kind = 'NetworkError';
}

export class AuthError extends BaseError {
  protected static kind = 'AuthError';
}

/** A check refused what was entered. */
export class ValidationError extends BaseError {
  protected static kind = 'ValidationError';
}

/** The position cannot be read, or the permission for it is missing. */
export class GeoLocationError extends BaseError {
  protected static kind = 'GeoLocationError';
}

const UNSPECIFIED =
  'failed to specify the error, maybe we should make it a non-optional first argument of the constructor';

const messageOf = (error: unknown) => (error as {message?: string} | null | undefined)?.message;
