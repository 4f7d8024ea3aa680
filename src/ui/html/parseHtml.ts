import {Parser} from 'htmlparser2';

export type TextFormat = {
  isBold?: boolean;
  isItalic?: boolean;
  isUnderlined?: boolean;
  isStruck?: boolean;
  link?: string;
};
export type TextSegment = {text: string; format: TextFormat};

/** A block of text with its line breaks: a paragraph, a heading or a list item. */
export type Block = {
  tag: BlockTag;
  /** How many lists the block is nested in. */
  depth: number;
  /** The bullet or number before it. */
  marker?: string;
  segments: TextSegment[];
};
type BlockTag = 'body' | 'h1' | 'h2' | 'h3' | 'h4' | 'h5' | 'p' | 'li';

type Level = Pick<Block, 'tag' | 'depth'> & {
  format: TextFormat;
  list?: {isNumbered: boolean; entries: number};
  isHidden?: boolean;
};

/**
 * Reads the text, its structure and safe links from HTML. The HTML is untrusted: everything else is
 * dropped, and no depth of nesting can overflow the stack.
 */
export function parseHtml(html: string): Block[] {
  const blocks: Block[] = [];
  const levels: Level[] = [{tag: 'body', depth: 0, format: {}}];
  let block: Block | undefined;
  let marker: string | undefined;

  const addText = (text: string, {tag, depth, format}: Level) => {
    const last = block?.segments.at(-1);
    const visible = !last || /[ \n]$/.test(last.text) ? text.replace(/^ /, '') : text;
    if (!visible) return;
    if (!block) {
      block = {tag, depth, marker, segments: []};
      marker = undefined;
      blocks.push(block);
    }
    // The parser may split one text into several pieces.
    if (last?.format === format) last.text += visible;
    else block.segments.push({text: visible, format});
  };
  const endBlock = () => {
    const last = block?.segments.at(-1);
    if (last) last.text = last.text.trimEnd();
    block = undefined;
  };

  const parser = new Parser({
    onopentag(name, {href}) {
      const outerLevel = levels.at(-1)!;
      const level = {...outerLevel};
      levels.push(level);
      if (HIDDEN_TAGS.has(name)) level.isHidden = true;
      if (level.isHidden) return;
      if (name in FORMATS_BY_TAG) level.format = {...outerLevel.format, ...FORMATS_BY_TAG[name]};
      if (name === 'a') level.format = {...outerLevel.format, link: toSafeLink(href)};
      if (name === 'br' && block) addText('\n', outerLevel);
      if (!BLOCK_TAGS.has(name)) return;

      endBlock();
      level.tag = BLOCK_TAG_BY_NAME[name] ?? outerLevel.tag;
      if (name === 'ul' || name === 'ol') {
        level.list = {isNumbered: name === 'ol', entries: 0};
        level.depth += 1;
      }
      if (name === 'li') {
        const list = outerLevel.list ?? {isNumbered: false, entries: 0};
        list.entries += 1;
        marker = list.isNumbered ? `${list.entries}.` : '•';
      }
    },
    ontext(text) {
      const level = levels.at(-1)!;
      if (!level.isHidden) addText(text.replace(/[ \t\n\f\r]+/g, ' '), level);
    },
    onclosetag(name) {
      levels.pop();
      if (BLOCK_TAGS.has(name)) endBlock();
      if (name === 'li') marker = undefined;
    },
  });
  parser.end(html);
  endBlock();
  return blocks;
}

/** Allows only web pages, mail addresses and phone numbers, not scripts or files. */
export const toSafeLink = (href = '') => {
  const link = href.trim();
  return /^(https?:\/\/|mailto:|tel:)/i.test(link) ? link : undefined;
};

const FORMATS_BY_TAG: Readonly<Record<string, TextFormat>> = {
  b: {isBold: true},
  strong: {isBold: true},
  th: {isBold: true},
  i: {isItalic: true},
  em: {isItalic: true},
  u: {isUnderlined: true},
  s: {isStruck: true},
  del: {isStruck: true},
};

const BLOCK_TAG_BY_NAME: Readonly<Partial<Record<string, BlockTag>>> = {
  h1: 'h1',
  h2: 'h2',
  h3: 'h3',
  h4: 'h4',
  h5: 'h5',
  h6: 'h5',
  p: 'p',
  li: 'li',
};

const splitWords = (list: string) => list.split(' ');

/** Tags that start a new line. All others continue the line that they stand in. */
const BLOCK_TAGS = new Set([
  ...Object.keys(BLOCK_TAG_BY_NAME),
  ...splitWords(
    'html body div section article main header footer aside nav address blockquote pre hr',
  ),
  ...splitWords('ul ol dl dt dd figure figcaption table caption tr td th'),
]);

/** Tags whose content isn't shown: it is for programs, or of no use without the tag. */
const HIDDEN_TAGS = new Set([
  ...splitWords('head title script style template noscript iframe object svg math'),
  ...splitWords('audio video canvas select textarea button'),
]);
