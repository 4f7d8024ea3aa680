/**
 * Parses a JSON array while its file is read, and yields the records in batches. The sites of a
 * country are 60 MB: parsed at once, they would block the app for a third of a second.
 */
export async function* readRecords<Item>(
  chunks: AsyncIterable<Uint8Array>,
): AsyncGenerator<Item[]> {
  const decoder = new TextDecoder();
  let batch: Item[] = [];
  /** Text that is still needed. Starts with the record that is incomplete. */
  let rest = '';
  let position = 0;
  /** Nesting depth: 1 inside the array, 2 inside a record, more inside its values. */
  let depth = 0;
  let isComplete = false;
  for await (const chunk of chunks) {
    rest += decoder.decode(chunk, {stream: true});
    let start = 0;
    for (; position < rest.length; position++) {
      const char = rest[position];
      if (char === '"') {
        const end = findEndOfString(rest, position);
        // The string ends in the next chunk.
        if (end < 0) break;
        position = end;
      } else if (char === '{' || char === '[') {
        if (depth === 1) start = position;
        depth++;
      } else if (char === '}' || char === ']') {
        depth--;
        if (depth === 1) batch.push(JSON.parse(rest.slice(start, position + 1)));
        isComplete = !depth && char === ']';
      }
    }
    const done = depth > 1 ? start : position;
    rest = rest.slice(done);
    position -= done;
    if (batch.length >= BATCH_SIZE) {
      yield batch;
      batch = [];
    }
  }
  if (!isComplete) throw new Error('The file contains no complete list');
  if (batch.length) yield batch;
}

const BATCH_SIZE = 250;

const findEndOfString = (text: string, start: number) => {
  let end = start;
  let slashes;
  do {
    end = text.indexOf('"', end + 1);
    for (slashes = 0; text[end - slashes - 1] === '\\'; slashes++);
  } while (end >= 0 && slashes % 2);
  return end;
};
