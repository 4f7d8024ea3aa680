import * as v from 'valibot';
import {getText, updateText} from '@/core/asyncStore';
import {log} from '@/core/log';
import {random} from '@/platform/random';
import {inTurn} from '@/platform/turns';
import {EditSchema, type Edit} from './edits';

/** Logout removes it by this name. */
const STORED_EDITS_KEY = 'JOURNEY_EDITS';

/** `key` names journey and author. */
export type StoredEdit = {key: string; edit: Edit};

/** Browser tabs share the list. Each is a run of the app and sends its own edits only. */
const run = random.uuid();
type Owned = StoredEdit & {run: string};
const OwnedSchema = v.object({run: v.string(), key: v.string(), edit: EditSchema});

export const toTurn = (ofRun: string) => `journey edits of ${ofRun}`;
// Never ends: whoever gets the turn of a run knows that it has ended.
inTurn(toTurn(run), () => new Promise(() => {})).catch((failure) =>
  log.warn('Other tabs may take over unsent edits', failure),
);

/** Stores all that waits in this run, in its order. */
export function storeEdits(edits: readonly StoredEdit[]) {
  const text = JSON.stringify(edits);
  if (text === stored) return;
  stored = text;
  change((all) => [
    ...all.filter((one) => one.run !== run),
    ...edits.map((one) => ({run, ...one})),
  ]).catch((failure) => log.error('Unsent edits could not be stored', failure));
}
let stored = '[]';

/**
 * Hands over, journey by journey, what earlier runs have left of the keys that begin so: that of
 * another tab when it is closed. Whoever welcomes it stores it as their own.
 */
export async function takeOverEdits(
  prefix: string,
  welcome: (journeyId: string, edits: readonly Edit[]) => void,
  signal: AbortSignal,
) {
  const readAll = async () => parse(await getText(STORED_EDITS_KEY));
  const takeOver = async (earlier: string) => {
    const isLeft = (one: Owned) => one.run === earlier && one.key.startsWith(prefix);
    const left = (await readAll()).filter(isLeft);
    if (signal.aborted) return;
    for (const key of new Set(left.map((one) => one.key))) {
      const edits = left.filter((one) => one.key === key).map(({edit}) => edit);
      welcome(key.slice(prefix.length), edits);
    }
    await change((all) => all.filter((one) => !isLeft(one)));
  };
  const runs = new Set((await readAll()).map((one) => one.run));
  runs.delete(run);
  await Promise.all(
    [...runs].map((earlier) => inTurn(toTurn(earlier), () => takeOver(earlier), signal)),
  );
}

/** Whether the service lacks edits of the keys that begin so, whichever run they are of. */
export const hasUnsentEdits = async (prefix: string) =>
  parse(await getText(STORED_EDITS_KEY)).some(({key}) => key.startsWith(prefix));

const change = (by: (all: Owned[]) => Owned[]) =>
  updateText(STORED_EDITS_KEY, (text) => JSON.stringify(by(parse(text))));

/** What cannot be read is left out. */
const parse = (text = '[]'): Owned[] => {
  try {
    return (JSON.parse(text) as unknown[]).filter((one) => v.is(OwnedSchema, one));
  } catch {
    return [];
  }
};
