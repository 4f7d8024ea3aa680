import * as v from 'valibot';
import {log} from '@/core/log';
import {getItemorDefault, JOURNEY_EDITS_KEY, updateItem} from '@/core/storage';
import {random} from '@/platform/random';
import {runExclusively} from '@/platform/locks';
import {EditSchema, type Edit} from './edits';

/** `key` consists of the author's and the journey's id, see `toEditsKey`. */
export type StoredEdit = {key: string; edit: Edit};

/** Identifies this run of the app. Browser tabs share the stored list; each sends its own edits. */
const run = random.uuid();
type EditOfRun = StoredEdit & {run: string};
const EditOfRunSchema = v.object({run: v.string(), key: v.string(), edit: EditSchema});

export const toLockName = (runId: string) => `journey edits of ${runId}`;
// Holds a lock until this run ends. When another tab gets the lock, it can take over the edits.
runExclusively(toLockName(run), () => new Promise(() => {})).catch((failure) =>
  log.warn('Other tabs may take over unsent edits', failure),
);

/** Stores the waiting edits of this run, in the order in which they are sent. */
export function storeEdits(edits: readonly StoredEdit[]) {
  const text = JSON.stringify(edits);
  if (text === lastStoredText) return;
  lastStoredText = text;
  updateStoredEdits((all) => [
    ...all.filter((entry) => entry.run !== run),
    ...edits.map((entry) => ({run, ...entry})),
  ]).catch((failure) => log.error('Unsent edits could not be stored', failure));
}
let lastStoredText = '[]';

/**
 * Passes the edits that earlier runs have left to `resume`, once for each journey. Those of
 * another open tab follow when it is closed. They are then deleted here, so `resume` has to store
 * them again.
 */
export async function takeOverEdits(
  prefix: string,
  resume: (journeyId: string, edits: readonly Edit[]) => void,
  signal: AbortSignal,
) {
  const readAll = async () => parse(await getItemorDefault(JOURNEY_EDITS_KEY, '[]'));
  const takeOver = async (earlierRun: string) => {
    const isLeftOver = (entry: EditOfRun) =>
      entry.run === earlierRun && entry.key.startsWith(prefix);
    const left = (await readAll()).filter(isLeftOver);
    if (signal.aborted) return;
    for (const key of new Set(left.map((entry) => entry.key))) {
      const edits = left.filter((entry) => entry.key === key).map(({edit}) => edit);
      resume(key.slice(prefix.length), edits);
    }
    await updateStoredEdits((all) => all.filter((entry) => !isLeftOver(entry)));
  };
  const runs = new Set((await readAll()).map((entry) => entry.run));
  runs.delete(run);
  await Promise.all(
    [...runs].map((earlierRun) =>
      runExclusively(toLockName(earlierRun), () => takeOver(earlierRun), signal),
    ),
  );
}

/** Whether any run has unsent edits whose key starts with `prefix`. */
export const hasUnsentEdits = async (prefix: string) =>
  parse(await getItemorDefault(JOURNEY_EDITS_KEY, '[]')).some(({key}) => key.startsWith(prefix));

const updateStoredEdits = (update: (all: EditOfRun[]) => EditOfRun[]) =>
  updateItem<string>(JOURNEY_EDITS_KEY, (text) => JSON.stringify(update(parse(text))));

const parse = (text = '[]'): EditOfRun[] => {
  try {
    return (JSON.parse(text) as unknown[]).filter((entry) => v.is(EditOfRunSchema, entry));
  } catch {
    return [];
  }
};
