import type {ErrorMessage, ErrorResponse} from './apiV2/types.gen';

/** A service has answered, but not with what was asked for. */
export class ServiceError extends Error {
  readonly reason?: ErrorMessage;
  /** Asking again won't help. */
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
    this.isFinal = status < 500;
  }
}

/** Whether the service has said no. After anything else it may have done all the same what was asked. */
export const isRefusal = (failure: unknown) => failure instanceof ServiceError && failure.isFinal;

type Answer<Data> = {data?: Data; error?: unknown; response?: Response};

/**
 * What a service answered. Rejects otherwise, so that the request cache keeps what it knew; `failed` tells
 * the log what for.
 */
export async function answerOf<Data>(
  request: Promise<Answer<Data>>,
  failed?: string,
): Promise<Data> {
  const {data, error, response} = await request;
  if (error !== undefined) throw new ServiceError(error, response?.status, failed);
  return data as Data;
}

/** Settles also when there is nothing to delete: the answer to an earlier attempt may have got lost. */
export async function deletionOf(request: Promise<Answer<unknown>>) {
  try {
    await answerOf(request);
  } catch (failure) {
    if (!(failure instanceof ServiceError && failure.status === 404)) throw failure;
  }
}
