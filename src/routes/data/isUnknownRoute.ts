import {isAxiosError} from 'axios';

export class UnknownRouteError extends Error {}

/** Tells a route that doesn't exist from a service that can't be reached. */
export const isUnknownRoute = (error: unknown) =>
  error instanceof UnknownRouteError || (isAxiosError(error) && error.response?.status === 404);
