import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {locales, type Locale, type Texts} from './model';

/** Sentences by heading, each in every language. */
export type Sentences = Readonly<Record<string, readonly Texts[]>>;

/**
 * Reads one file of `texts/`: a heading in brackets, below it paragraphs of six lines, each line
 * starting with its language. Each file is read once, when it is first needed.
 */
export const readSentences = (file: string): Sentences => {
  const known = files.get(file);
  if (known) return known;
  const sentences: Record<string, Texts[]> = {};
  let heading = '';
  for (const paragraph of readFileSync(join(__dirname, 'texts', file), 'utf8').split('\n\n')) {
    const lines = paragraph.trim().split('\n');
    if (lines[0]!.startsWith('[')) heading = lines.shift()!.slice(1, -1);
    const texts = Object.fromEntries(lines.map((line) => [line.slice(0, 2), line.slice(3)]));
    const missing = locales.find((locale) => !texts[locale]);
    if (missing) throw new Error(`${file}, [${heading}]: no "${missing}" beside "${lines[0]}"`);
    (sentences[heading] ??= []).push(texts as Texts);
  }
  files.set(file, sentences);
  return sentences;
};

const files = new Map<string, Sentences>();

/** Returns the headings whose condition is true. */
export const headingsWhere = (conditions: Record<string, unknown>) =>
  Object.keys(conditions).filter((heading) => conditions[heading]);

export const mapLocales = (write: (locale: Locale) => string): Texts => ({
  nl: write('nl'),
  en: write('en'),
  de: write('de'),
  fr: write('fr'),
  es: write('es'),
  it: write('it'),
});

/** Replaces `{slots}` by values. In French, also adapts "de" and "à" to the name that follows. */
export const fill = (
  template: string,
  language: string,
  values: Record<string, string>,
): string => {
  const text = template.replace(/\{(\w+)\}/g, (_, slot: string) => {
    const value = values[slot];
    if (value === undefined) throw new Error(`Nothing to put for {${slot}} in "${template}"`);
    return language === 'fr' ? `${nameMark}${value}` : value;
  });
  return language === 'fr' ? joinFrenchNames(text) : text;
};

const nameMark = '\u0001';

/** "de Angers" becomes "d'Angers", "de Le Mans" "du Mans", "à Les Sables" "aux Sables". */
const joinFrenchNames = (text: string) =>
  text
    .replaceAll(`de ${nameMark}Les `, 'des ')
    .replaceAll(`de ${nameMark}Le `, 'du ')
    .replaceAll(`à ${nameMark}Les `, 'aux ')
    .replaceAll(`à ${nameMark}Le `, 'au ')
    .replace(new RegExp(`de ${nameMark}(?=[AEIOUYÀÂÄÉÈÊËÎÏÔÖÙÛÜŒÅØ])`, 'g'), "d'")
    .replaceAll(nameMark, '');
