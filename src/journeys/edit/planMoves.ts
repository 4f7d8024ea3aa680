export type Move = {id: string; order: number};

/**
 * The orders to send, one after the other, so that the service holds `wanted` in the end: with each
 * it moves the others out of the way. Whatever else it holds comes behind. `changed` ones are among
 * them in any case, the first time with the place that they shall have.
 */
export function planMoves(
  held: readonly string[],
  wanted: readonly string[],
  changed: readonly string[] = [],
) {
  const moves: Move[] = [];
  const list = [...held];
  const move = (id: string, order: number) => {
    moves.push({id, order});
    list.splice(list.indexOf(id), 1);
    list.splice(order - 1, 0, id);
  };
  wanted.forEach((id, index) => {
    if (held[index] !== id || changed.includes(id)) move(id, index + 1);
  });
  // From the first on, so that nothing already in its place moves again.
  wanted.forEach((id, index) => list[index] !== id && move(id, index + 1));
  return moves;
}
