import {createElement, Fragment, type ReactNode} from 'react';

/** What fills a placeholder, or draws the run that a tag pair encloses. */
export type MessageValue = ReactNode | ((run: ReactNode) => ReactNode);
export type MessageValues = Readonly<Record<string, MessageValue>>;

/** `{name}`, or `<tag>…</tag>`. Pairs don't nest. */
const SLOT = /\{(\w+)\}|<([\w-]+)>(.*?)<\/\2>/gs;

/**
 * Fills the placeholders and tag pairs of a message; those without a value stay as written.
 * Gives a text, or something to render as soon as one value is more than text.
 */
export function format(text: string, values: MessageValues = {}): ReactNode {
  const parts: ReactNode[] = [];
  let end = 0;
  for (const match of text.matchAll(SLOT)) {
    const [written, name, tag, run] = match;
    parts.push(text.slice(end, match.index));
    if (name === undefined) parts.push(drawRun(tag, format(run, values), values[tag]));
    else parts.push(name in values ? (values[name] as ReactNode) : written);
    end = match.index + written.length;
  }
  parts.push(text.slice(end));
  return join(parts);
}

const drawRun = (tag: string, run: ReactNode, draw: MessageValue) =>
  typeof draw === 'function' ? draw(run) : join([`<${tag}>`, run, `</${tag}>`]);

const join = (parts: ReactNode[]) =>
  parts.every((part) => typeof part === 'string' || typeof part === 'number')
    ? parts.join('')
    : createElement(Fragment, undefined, ...parts);
