import type {EmailVerdict} from '../users';

/** What follows from the service's verdict. A suggestion is offered once: who insists goes on. */
export function judgeEmailAddress(verdict: EmailVerdict, hasSeenSuggestion: boolean) {
  const {did_you_mean: meant, disposable, format_valid: isWellFormed} = verdict;
  if (meant && !hasSeenSuggestion) return 'suggest';
  if (verdict.skipEmailValidation || meant) return 'accept';
  return disposable || !isWellFormed ? 'refuse' : 'accept';
}
