import type {ErrorMessage, ErrorResponse} from './apiV2/types.gen';

/** The service answered with an error instead of the requested data. */
export class ServiceError extends Error {
  readonly reason?: ErrorMessage;
  /** The service rejected the request: a retry won't help. */
  readonly isFinal: boolean;

  constructor(
    answer: unknown,
    readonly status = 500,
    failed?: string,
  ) {
    const [reason] = (answer as Partial<ErrorResponse> | undefined)?.errors ?? [];
    const why = reason?.message || `The service answered with ${status}`;
    super(failed ? `${failed}: ${why}` : why);
    this.reason = reason;
    this.isFinal = status < 500 && status !== TIMEOUT && status !== TOO_MANY_REQUESTS;
  }
}

const TIMEOUT = 408;
const TOO_MANY_REQUESTS = 429;

/** True if the service rejected the request. After other failures, it may have carried it out. */
export const isRefusal = (failure: unknown) => failure instanceof ServiceError && failure.isFinal;

type Answer<Data> = {data?: Data; error?: unknown; response?: Response};

/**
 * Gives the data of a response, and rejects if the request failed, so that the request cache keeps
 * its earlier data. `failed` starts the error message, for the log.
 */
export async function answerOf<Data>(
  request: Promise<Answer<Data>>,
  failed?: string,
): Promise<Data> {
  const {data, error, response} = await request;
  if (error !== undefined) throw new ServiceError(error, response?.status, failed);
  return data as Data;
}

/** Also resolves on 404: an earlier attempt may have worked although its response got lost. */
export async function deletionOf(request: Promise<Answer<unknown>>) {
  try {
    await answerOf(request);
  } catch (failure) {
    if (!(failure instanceof ServiceError && failure.status === 404)) throw failure;
  }
}
