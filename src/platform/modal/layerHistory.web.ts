/**
 * Lets the back button close layers, such as sheets, dialogs and cards over a map. Each open layer
 * has a history entry with the URL of its page, so the back button leaves that entry, and not the
 * page.
 *
 * A layer that is closed in another way leaves its entry behind, because browsers go back only after
 * a delay, in which the app may already open the next page. The next layer uses that entry, the next
 * page replaces it, and the back button skips it.
 */

type Layer = {
  /** Returns the function that closes the layer. Undefined if only its buttons may close it. */
  getClose: () => (() => void) | undefined;
};

/** The open layers, the top one last. */
const layers: Layer[] = [];

const {history} = window;
const pushState = history.pushState.bind(history);
const replaceState = history.replaceState.bind(history);
const go = history.go.bind(history);

/** `id` identifies a page. `depth` counts the entries of its layers up to this one. */
const readEntry = () => {
  const {id, depth = 0}: {id?: string; depth?: number} = history.state ?? {};
  return {id, depth, url: location.href};
};
let current = readEntry();

/** Browsers need up to a second for `history.go`. No entry can be added meanwhile. */
let movingUntil = 0;

/** Call it once, before the navigation library reads the history. */
export function watchHistory() {
  // The navigation library calls these functions, and doesn't know about the entries of layers.
  history.pushState = (...entry) => {
    if (current.depth) replaceState(...entry);
    else pushState(...entry);
    current = readEntry();
  };
  history.replaceState = (state, ...titleAndUrl) => {
    replaceState({...state, depth: current.depth}, ...titleAndUrl);
    current = readEntry();
  };
  history.go = (steps = 0) => move(steps < 0 ? steps - current.depth : steps);
  window.addEventListener('popstate', handleMove);
}

/** Call it when a layer opens, and the returned function when it has closed. */
export function addLayer(getClose: Layer['getClose']) {
  const layer = {getClose};
  layers.push(layer);
  setTimeout(addMissingEntries);
  return () => {
    const index = layers.indexOf(layer);
    if (index >= 0) layers.splice(index, 1);
  };
}

/** Call it in a timer, because the navigation library adds the entry of a new page a bit later. */
function addMissingEntries() {
  if (performance.now() < movingUntil) return;
  while (current.depth < layers.length) {
    pushState({...history.state, depth: current.depth + 1}, '');
    current = readEntry();
  }
}

function move(steps: number) {
  movingUntil = performance.now() + 1000;
  go(steps);
}

function handleMove(event: PopStateEvent) {
  const previous = current;
  current = readEntry();
  movingUntil = 0;
  if (current.id !== previous.id) {
    setTimeout(addMissingEntries);
    return;
  }
  // It is still the same page, so the navigation library has nothing to do.
  event.stopImmediatePropagation();
  // The page may have changed its URL since the layer opened.
  history.replaceState(history.state, '', previous.url);
  if (current.depth < previous.depth) goBack();
}

function goBack() {
  if (layers.length <= current.depth) return move(-1);
  const close = layers.at(-1)?.getClose();
  // Returns to the entry of a layer that stays open.
  if (!close) return move(1);
  layers.pop();
  close();
}
