import {Parser} from 'htmlparser2';

export type Look = {
  isBold?: boolean;
  isItalic?: boolean;
  isUnderlined?: boolean;
  isStruck?: boolean;
  link?: string;
};
export type Run = {text: string; look: Look};

/** A block of text with its line breaks: a paragraph, a heading or a list item. */
export type Block = {
  tag: BlockTag;
  /** How many lists the block is nested in. */
  depth: number;
  /** The bullet or number before it. */
  marker?: string;
  runs: Run[];
};
export type BlockTag = 'body' | 'h1' | 'h2' | 'h3' | 'h4' | 'h5' | 'p' | 'li';

type Level = Pick<Block, 'tag' | 'depth'> & {
  look: Look;
  list?: {isNumbered: boolean; entries: number};
  isHidden?: boolean;
};

/**
 * Reads the text, its structure and safe links from HTML. The HTML is untrusted: everything else is
 * dropped, and no depth of nesting can overflow the stack.
 */
export function readHtml(html: string): Block[] {
  const blocks: Block[] = [];
  const levels: Level[] = [{tag: 'body', depth: 0, look: {}}];
  let block: Block | undefined;
  let marker: string | undefined;

  const add = (text: string, {tag, depth, look}: Level) => {
    const last = block?.runs.at(-1);
    const visible = !last || /[ \n]$/.test(last.text) ? text.replace(/^ /, '') : text;
    if (!visible) return;
    if (!block) {
      block = {tag, depth, marker, runs: []};
      marker = undefined;
      blocks.push(block);
    }
    // The parser may split one text into several pieces.
    if (last?.look === look) last.text += visible;
    else block.runs.push({text: visible, look});
  };
  const endBlock = () => {
    const last = block?.runs.at(-1);
    if (last) last.text = last.text.trimEnd();
    block = undefined;
  };

  const parser = new Parser({
    onopentag(name, {href}) {
      const outer = levels.at(-1)!;
      const level = {...outer};
      levels.push(level);
      if (HIDDEN.has(name)) level.isHidden = true;
      if (level.isHidden) return;
      if (name in LOOKS) level.look = {...outer.look, ...LOOKS[name]};
      if (name === 'a') level.look = {...outer.look, link: toSafeLink(href)};
      if (name === 'br' && block) add('\n', outer);
      if (!BLOCKS.has(name)) return;

      endBlock();
      level.tag = TAGS[name] ?? outer.tag;
      if (name === 'ul' || name === 'ol') {
        level.list = {isNumbered: name === 'ol', entries: 0};
        level.depth += 1;
      }
      if (name === 'li') {
        const list = outer.list ?? {isNumbered: false, entries: 0};
        list.entries += 1;
        marker = list.isNumbered ? `${list.entries}.` : '•';
      }
    },
    ontext(text) {
      const level = levels.at(-1)!;
      if (!level.isHidden) add(text.replace(/[ \t\n\f\r]+/g, ' '), level);
    },
    onclosetag(name) {
      levels.pop();
      if (BLOCKS.has(name)) endBlock();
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

const LOOKS: Readonly<Record<string, Look>> = {
  b: {isBold: true},
  strong: {isBold: true},
  th: {isBold: true},
  i: {isItalic: true},
  em: {isItalic: true},
  u: {isUnderlined: true},
  s: {isStruck: true},
  del: {isStruck: true},
};

const TAGS: Readonly<Partial<Record<string, BlockTag>>> = {
  h1: 'h1',
  h2: 'h2',
  h3: 'h3',
  h4: 'h4',
  h5: 'h5',
  h6: 'h5',
  p: 'p',
  li: 'li',
};

const words = (list: string) => list.split(' ');

/** Tags that start a new line. All others continue the line that they stand in. */
const BLOCKS = new Set([
  ...Object.keys(TAGS),
  ...words('html body div section article main header footer aside nav address blockquote pre hr'),
  ...words('ul ol dl dt dd figure figcaption table caption tr td th'),
]);

/** Tags whose content isn't shown: it is for programs, or of no use without the tag. */
const HIDDEN = new Set([
  ...words('head title script style template noscript iframe object svg math'),
  ...words('audio video canvas select textarea button'),
]);
