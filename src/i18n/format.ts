import {createElement, Fragment, type ReactNode} from 'react';

/** Replaces a placeholder, or renders the text inside a tag pair. */
export type MessageValue = ReactNode | ((content: ReactNode) => ReactNode);
export type MessageValues = Readonly<Record<string, MessageValue>>;

/** `{name}`, or `<tag>…</tag>`. A pair can contain other tags, but not the same one again. */
const PLACEHOLDER_OR_TAG = /\{(\w+)\}|<([\w-]+)>(.*?)<\/\2>/gs;

/**
 * Fills in the placeholders and tag pairs of a message; those without a value stay as written.
 * Returns a string or, if a value is an element, a React node.
 */
export function format(text: string, values: MessageValues = {}): ReactNode {
  const parts: ReactNode[] = [];
  let end = 0;
  for (const match of text.matchAll(PLACEHOLDER_OR_TAG)) {
    const [matchedText, name, tag, content] = match;
    parts.push(text.slice(end, match.index));
    if (name === undefined) parts.push(renderTag(tag, format(content, values), values[tag]));
    else parts.push(name in values ? (values[name] as ReactNode) : matchedText);
    end = match.index + matchedText.length;
  }
  parts.push(text.slice(end));
  return joinParts(parts);
}

const renderTag = (tag: string, content: ReactNode, renderContent: MessageValue) =>
  typeof renderContent === 'function'
    ? renderContent(content)
    : joinParts([`<${tag}>`, content, `</${tag}>`]);

const joinParts = (parts: ReactNode[]) =>
  parts.every((part) => typeof part === 'string' || typeof part === 'number')
    ? parts.join('')
    : createElement(Fragment, undefined, ...parts);
