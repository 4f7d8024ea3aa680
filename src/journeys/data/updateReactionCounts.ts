import type {ReactionsResponse} from '@/api/apiV2/types.gen';

type Reaction = string | null | undefined;

/** Updates the reaction counts after one user's reaction has changed from `before` to `now`. */
export function updateReactionCounts<Counts extends ReactionsResponse>(
  counts: Counts,
  before: Reaction,
  now: Reaction,
): Counts {
  const changed: Partial<Record<string, number>> = {...counts};
  const add = (name: string, step: number) => {
    changed[name] = Math.max(0, (changed[name] ?? 0) + step);
  };
  if (before) add(before, -1);
  if (now) add(now, 1);
  add('totalReactions', Number(!!now) - Number(!!before));
  return changed as Counts;
}
