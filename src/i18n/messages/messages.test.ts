import type {Messages} from '../messageIds';
import {locales, supportedLanguages} from '../supportedLanguages';
import english from './en';

/** Of each text the placeholders and tags, whatever their order in the sentence. */
const slotsOf = (messages: Messages) =>
  Object.entries(messages).map(([id, text]) => [id, text.match(/\{\w+\}|<\/?[\w-]+>/g)?.sort()]);

it.each(locales)('%s has the ids, placeholders and tags of English', async (locale) => {
  expect(slotsOf(await supportedLanguages[locale].messages())).toEqual(slotsOf(english));
});

it('lists the ids in order', () => {
  const ids = Object.keys(english);
  expect(ids).toEqual([...ids].sort());
});
