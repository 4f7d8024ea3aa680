import {isAxiosError} from 'axios';

/** What a service answered to a request that failed; 0 without an answer. */
export const statusOf = (error: unknown) => (isAxiosError(error) && error.response?.status) || 0;
