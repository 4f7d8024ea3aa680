import type {ReactionType} from '@/api/apiV2/types.gen';
import type {FormatMessage} from '@/i18n/IntlProvider';

/** What a journey, a stop or an activity can be answered with, in the order of all lists. */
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

/** One entry for each type, from whatever record counts them. */
export const toReactionCounts = (
  stats: Partial<Record<(typeof DEFAULT_REACTION_TYPES)[number], number>>,
): ReactionCount[] => DEFAULT_REACTION_TYPES.map((type) => ({type, count: stats[type] ?? 0}));

/** "Cool" in the traveller's language. What only the service knows goes by its own name. */
export function nameOfReaction(type: string, formatMessage: FormatMessage) {
  const known = DEFAULT_REACTION_TYPES.find((one) => one === type);
  if (known) return formatMessage(`journeys.reactions.${known}`);
  return type.charAt(0).toUpperCase() + type.slice(1);
}
