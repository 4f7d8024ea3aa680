import {isAxiosError} from 'axios';

export class UnknownRouteError extends Error {}

const statuses: (number | undefined)[] = [403, 404, 410];

/** True if the route doesn't exist or may not be shown, so that a retry won't help. */
export const isUnavailableRoute = (error: unknown) =>
  error instanceof UnknownRouteError ||
  (isAxiosError(error) && statuses.includes(error.response?.status));
