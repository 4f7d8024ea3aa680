export type Move = {id: string; order: number};

/**
 * The moves to send one after the other to get the order `wanted`. With each move, the service
 * renumbers the other stops. Stops that aren't in `wanted` end up last. Stops in `changed` always
 * get a move, since their other changes are sent with it. Their first move has the final position.
 */
export function planMoves(
  current: readonly string[],
  wanted: readonly string[],
  changed: readonly string[] = [],
) {
  const moves: Move[] = [];
  const list = [...current];
  const move = (id: string, order: number) => {
    moves.push({id, order});
    list.splice(list.indexOf(id), 1);
    list.splice(order - 1, 0, id);
  };
  wanted.forEach((id, index) => {
    if (current[index] !== id || changed.includes(id)) move(id, index + 1);
  });
  // From first to last, so that stops that are already in place don't move again.
  wanted.forEach((id, index) => list[index] !== id && move(id, index + 1));
  return moves;
}
