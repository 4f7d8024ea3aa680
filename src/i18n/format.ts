import {createElement, Fragment, type ReactNode} from 'react';

/** Replaces a placeholder, or renders the text inside a tag pair. */
export type MessageValue = ReactNode | ((run: ReactNode) => ReactNode);
export type MessageValues = Readonly<Record<string, MessageValue>>;

/** `{name}`, or `<tag>…</tag>`. A pair can contain other tags, but not the same one again. */
const SLOT = /\{(\w+)\}|<([\w-]+)>(.*?)<\/\2>/gs;

/**
 * Fills in the placeholders and tag pairs of a message; those without a value stay as written.
 * Returns a string or, if a value is an element, a React node.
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
