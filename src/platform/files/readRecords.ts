/**
 * Parses a JSON array while its file is read, and yields the records in batches. The sites of a
 * country are 60 MB: parsed at once, they would block the app for a third of a second.
 */
export async function* readRecords<Item>(
  pieces: AsyncIterable<Uint8Array>,
): AsyncGenerator<Item[]> {
  const decoder = new TextDecoder();
  let batch: Item[] = [];
  /** Text that is still needed. Starts with the record that is incomplete. */
  let rest = '';
  let at = 0;
  /** Nesting depth: 1 inside the array, 2 inside a record, more inside its values. */
  let depth = 0;
  let isComplete = false;
  for await (const piece of pieces) {
    rest += decoder.decode(piece, {stream: true});
    let start = 0;
    for (; at < rest.length; at++) {
      const sign = rest[at];
      if (sign === '"') {
        const end = findEndOfString(rest, at);
        // The string ends in the next piece.
        if (end < 0) break;
        at = end;
      } else if (sign === '{' || sign === '[') {
        if (depth === 1) start = at;
        depth++;
      } else if (sign === '}' || sign === ']') {
        depth--;
        if (depth === 1) batch.push(JSON.parse(rest.slice(start, at + 1)));
        isComplete = !depth && sign === ']';
      }
    }
    const done = depth > 1 ? start : at;
    rest = rest.slice(done);
    at -= done;
    if (batch.length >= BATCH) {
      yield batch;
      batch = [];
    }
  }
  if (!isComplete) throw new Error('The file holds no complete list');
  if (batch.length) yield batch;
}

const BATCH = 250;

const findEndOfString = (text: string, start: number) => {
  let end = start;
  let slashes;
  do {
    end = text.indexOf('"', end + 1);
    for (slashes = 0; text[end - slashes - 1] === '\\'; slashes++);
  } while (end >= 0 && slashes % 2);
  return end;
};
