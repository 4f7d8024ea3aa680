import type {FormattingContext} from '@/i18n/IntlProvider';

type Formatters = Pick<FormattingContext, 'formatMessage' | 'formatDate'>;

/** Such as "2 weeks ago". After three weeks, the month and the year. */
export function formatReviewDate(created: string, {formatMessage, formatDate}: Formatters) {
  // A new review is from the future if the phone's clock is slow.
  const days = Math.max(0, Math.floor((Date.now() - Date.parse(created)) / DAY_MS));
  if (days === 0) return formatMessage('general.today');
  if (days === 1) return formatMessage('general.yesterday');
  if (days > 1 && days < 7) return formatMessage('general.days-ago', {number: days});
  if (days >= 7 && days < 14) return formatMessage('general.week-ago', {number: 1});
  if (days >= 14 && days < 21) return formatMessage('general.weeks-ago', {number: 2});
  return formatDate(created, {year: 'numeric', month: 'short'});
}

const DAY_MS = 86_400_000;
