/**
 * The records of a JSON list, some hundred at a time, while its file is read. The sites of a country are
 * 60 MB: read at once, they would stop the app for a third of a second.
 */
export async function* readRecords<Item>(
  pieces: AsyncIterable<Uint8Array>,
): AsyncGenerator<Item[]> {
  const decoder = new TextDecoder();
  let batch: Item[] = [];
  /** Begins with the record that is still open. */
  let rest = '';
  let at = 0;
  /** 1 in the list, 2 in a record, more in what the record holds. */
  let depth = 0;
  let isComplete = false;
  for await (const piece of pieces) {
    rest += decoder.decode(piece, {stream: true});
    let start = 0;
    for (; at < rest.length; at++) {
      const sign = rest[at];
      if (sign === '"') {
        const end = findEndOfString(rest, at);
        // The next piece brings it.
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
