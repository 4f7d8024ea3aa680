import {externalServices} from '@/platform/externalServices';
import {log} from './log';

type Options = {
  /** The caught error. Its message and, if it is a `BaseError`, its `type` are taken over. */
  error?: unknown;
  message?: string;
  /** The id of a message for the traveller. */
  friendlyDescription?: string;
  /** For developers and logs. */
  technicalDescription?: string;
  /** Tells screens what went wrong: a reason such as "emailTaken", or the id of a message. */
  errorKey?: string;
  extras?: Record<string, unknown>;
};

/** Workflows reject with it. It has a text for the traveller, and details for the crash report. */
export class BaseError extends Error {
  /** Replaces `constructor.name`, which the minifier shortens. */
  protected static kind = 'BaseError';

  readonly friendlyDescription: string;
  readonly technicalDescription: string;
  readonly extras?: Record<string, unknown>;
  readonly errorKey: string;
  /** The `kind` of the innermost `BaseError`, if this error wraps others. */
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
    externalServices.crashes.setTag('errorType', this.type);
    externalServices.crashes.setExtras({friendlyDescription, technicalDescription});
    return externalServices.crashes.capture(this);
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
