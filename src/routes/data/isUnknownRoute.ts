import {isAxiosError} from 'axios';

export class UnknownRouteError extends Error {}

/** True if the route doesn't exist, false if the service just can't be reached. */
export const isUnknownRoute = (error: unknown) =>
  error instanceof UnknownRouteError || (isAxiosError(error) && error.response?.status === 404);
