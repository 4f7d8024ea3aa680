import {readFileSync} from 'node:fs';
import {expo} from '../../../app.json';
import type {MessageId, Messages} from '../messageIds';
import {locales, supportedLanguages} from '../supportedLanguages';
import english from './en';

const SLOT = /\{\w+\}|<\/?[\w-]+>/g;
const ids = Object.keys(english) as MessageId[];

/** The placeholders and tags of a text, whatever their order in the sentence. */
const slotsOf = (text: string) => (text.match(SLOT) ?? []).sort().join(' ');

/** Fields format their errors without values, so a placeholder would stay as it is written. */
const isFieldError = (id: MessageId) =>
  /^(auth\.error|forms\.errors|favorites\.error\.generic)\.|^create-account\.invalid|\.error-message$/.test(
    id,
  );

const pluralOf = (id: MessageId) =>
  [id.replace(/\.one$/, '.other'), id.replace(/\.one$/, 's.other'), `${id}s`].find(
    (plural): plural is MessageId => plural !== id && plural in english,
  );

/** French writes one review and many alike. */
const isOneLikeMany = (text: string) => text === '{count} avis';

function faultOf(id: MessageId, messages: Messages) {
  const text = messages[id];
  const slots = slotsOf(english[id]);
  const plural = pluralOf(id);
  if (slotsOf(text) !== slots) return `${id} must hold ${slots || 'no placeholder'}: ${text}`;
  if (/[{}<>]/.test(text.replace(SLOT, ''))) return `${id} shows a stray bracket: ${text}`;
  if (isFieldError(id) && slots) return `${id} gets no values, but asks for ${slots}`;
  if (plural && messages[plural] === text && !isOneLikeMany(text))
    return `${id} reads like ${plural}: ${text}`;
  return undefined;
}

it.each(locales)('%s fits what the callers pass', async (locale) => {
  const messages = await supportedLanguages[locale].messages();
  expect(ids.map((id) => faultOf(id, messages)).filter(Boolean)).toEqual([]);
});

it.each(locales)('iOS has texts in %s for all its permission prompts', (locale) => {
  const readIds = (file: string) => Object.keys(JSON.parse(readFileSync(file, 'utf8')).ios);
  expect(readIds(expo.locales[locale])).toEqual(readIds(expo.locales.en));
});

it('lists the ids in order', () => {
  expect(ids).toEqual([...ids].sort());
});
