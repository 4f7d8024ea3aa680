import {isAxiosError} from 'axios';

/** The HTTP status of a failed request, or 0 without a response. */
export const statusOf = (error: unknown) => (isAxiosError(error) && error.response?.status) || 0;
