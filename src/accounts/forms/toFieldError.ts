import {TRY_AGAIN} from '@/ui/form/bindings';
import {getReasonMessage, type FailureReason} from '../data/failureReasons';

/**
 * A rejected value disables the submit button until the field changes. After other failures, the
 * same value can be sent again.
 */
export const toFieldError = (reason: FailureReason) => ({
  message: getReasonMessage(reason),
  type: temporaryReasons.includes(reason) ? TRY_AGAIN : 'refused',
});

const temporaryReasons: readonly FailureReason[] = [
  'auth/network-request-failed',
  'noConnection',
  'serviceFailed',
  'unknown',
];
