import type {ReactionType} from '@/api/apiV2/types.gen';
import type {FormatMessage} from '@/i18n/IntlProvider';

/** All reactions, in the order in which the app shows them. */
export const DEFAULT_REACTION_TYPES = [
  'cool',
  'super',
  'awesome',
  'fun',
  'traveling',
] as const satisfies readonly ReactionType[];

export const REACTION_EMOJI_MAP: Partial<Record<string, string>> = {
  cool: '😎',
  super: '🤩',
  awesome: '👍',
  fun: '😃',
  traveling: '🚐',
};

export type ReactionCount = {type: string; count: number};

/** One entry for each type of reaction, also if its count is 0. */
export const toReactionCounts = (
  stats: Partial<Record<(typeof DEFAULT_REACTION_TYPES)[number], number>>,
): ReactionCount[] => DEFAULT_REACTION_TYPES.map((type) => ({type, count: stats[type] ?? 0}));

/** The translated name, such as "Cool". Types that the app doesn't know aren't translated. */
export function nameOfReaction(type: string, formatMessage: FormatMessage) {
  const known = DEFAULT_REACTION_TYPES.find((reaction) => reaction === type);
  if (known) return formatMessage(`journeys.reactions.${known}`);
  return type.charAt(0).toUpperCase() + type.slice(1);
}
