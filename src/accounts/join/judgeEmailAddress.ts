import type {EmailVerdict} from '../users';

/**
 * Decides about a checked address. It suggests a correction only once, then accepts the address.
 */
export function judgeEmailAddress(verdict: EmailVerdict, hasSeenSuggestion: boolean) {
  const {did_you_mean: meant, disposable, format_valid: isWellFormed} = verdict;
  if (meant && !hasSeenSuggestion) return 'suggest';
  if (verdict.skipEmailValidation || meant) return 'accept';
  return disposable || !isWellFormed ? 'refuse' : 'accept';
}
