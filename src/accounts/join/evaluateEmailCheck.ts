import type {EmailCheckResult} from '../users';

/**
 * Decides about a checked address. It suggests a correction only once, then accepts the address.
 */
export function evaluateEmailCheck(checkResult: EmailCheckResult, hasSeenSuggestion: boolean) {
  const {did_you_mean: correction, disposable, format_valid: isWellFormed} = checkResult;
  if (correction && !hasSeenSuggestion) return 'suggest';
  if (checkResult.skipEmailValidation || correction) return 'accept';
  return disposable || !isWellFormed ? 'refuse' : 'accept';
}
