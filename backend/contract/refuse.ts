import type {ErrorResponse} from '@/api/apiV2/types.gen';

/** An error response, which handlers throw. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    readonly code: number,
    message: string,
    readonly details?: string,
  ) {
    super(message);
  }

  toResponse() {
    const {status, message, code, details} = this;
    return Response.json({errors: [{message, code, details}]} satisfies ErrorResponse, {status});
  }
}

/** Ends a handler: `refuse(403, 3001, 'This list belongs to somebody else')`. */
export const refuse = (...refusal: ConstructorParameters<typeof HttpError>): never => {
  throw new HttpError(...refusal);
};
