import type {ErrorMessage, ErrorResponse} from './apiV2/types.gen';

/** The service responded with an error instead of the requested data. */
export class ServiceError extends Error {
  readonly reason?: ErrorMessage;
  /** The service rejected the request: a retry won't help. */
  readonly isClientError: boolean;

  constructor(
    /** Some operations describe their errors in more detail than `reason`. */
    readonly body: unknown,
    readonly status = 500,
    messagePrefix?: string,
  ) {
    const [reason] = (body as Partial<ErrorResponse> | undefined)?.errors ?? [];
    const description = reason?.message || `The service responded with status ${status}`;
    super(messagePrefix ? `${messagePrefix}: ${description}` : description);
    this.reason = reason;
    this.isClientError = status < 500 && status !== TIMEOUT && status !== TOO_MANY_REQUESTS;
  }
}

const TIMEOUT = 408;
const TOO_MANY_REQUESTS = 429;

/** True if the service rejected the request. After other failures, it may have carried it out. */
export const isRejectedByService = (failure: unknown) =>
  failure instanceof ServiceError && failure.isClientError;

/** True if the service responded that the requested thing doesn't exist. */
export const isNotFound = (failure: unknown) =>
  failure instanceof ServiceError && failure.status === 404;

type ClientResult<Data> = {data?: Data; error?: unknown; response?: Response};

/**
 * Gives the data of a response, and rejects if the request failed, so that the request cache keeps
 * its earlier data. `messagePrefix` starts the error message, for the log.
 */
export async function unwrapResponse<Data>(
  request: Promise<ClientResult<Data>>,
  messagePrefix?: string,
): Promise<Data> {
  const {data, error, response} = await request;
  if (error !== undefined) throw new ServiceError(error, response?.status, messagePrefix);
  return data as Data;
}

/** Also resolves on 404: an earlier attempt may have worked although its response got lost. */
export async function unwrapDeletion(request: Promise<ClientResult<unknown>>) {
  try {
    await unwrapResponse(request);
  } catch (failure) {
    if (!isNotFound(failure)) throw failure;
  }
}
