import {format} from '@/i18n/format';
import messages from '@/i18n/messages/en';
import type {FormatMessage} from '@/i18n/IntlProvider';
import {describePlace, getPlaceName} from './describePlace';
import {highlightQuery} from './highlightQuery';

it.each([
  ['Camping Le Soleil', 'soleil', 'Camping Le <strong>Soleil</strong>'],
  ['Zürich', 'zur', '<strong>Zür</strong>ich'],
  ['Zürich'.normalize('NFD'), 'zuri', `<strong>${'Züri'.normalize('NFD')}</strong>ch`],
  ['Straße am Ægir', 'strasse a', '<strong>Straße a</strong>m Ægir'],
  ['Ab Ąž, Äž', 'až,', 'Ab <strong>Ąž,</strong> Äž'],
  ['Camping 🏕 Ost', '🏕', 'Camping <strong>🏕</strong> Ost'],
  ['Bergen', 'x', 'Bergen'],
  ['Bergen', '', 'Bergen'],
  ['Sun & <img src=x> Fun', 'fun', 'Sun &amp; &lt;img src=x&gt; <strong>Fun</strong>'],
  ['A<b>', '<b', 'A<strong>&lt;b</strong>&gt;'],
])('highlights in "%s" the query "%s"', (text, query, html) => {
  expect(highlightQuery(text, query)).toBe(html);
});

it.each([
  ['the', 'The Hague (Den Haag)'],
  ['den', 'Den Haag'],
  ['x', 'Den Haag'],
])('shows the name of a place that matches the query "%s"', (query, name) => {
  const place = {id: 'osm-1', name: 'Den Haag', altNames: ['La Haye', 'The Hague']};
  expect(getPlaceName(place, query)).toBe(name);
});

const formatMessage = ((id: keyof typeof messages, values) =>
  format(messages[id] ?? id, values)) as FormatMessage;

it.each([
  [{city: 'Delft', countryCode: 'NL', type: 'camp_site'}, 'Delft, The Netherlands • Camp site'],
  [{city: 'Garda', name: 'Garda', countryCode: 'IT', type: 'city'}, 'Italy • Place'],
  [
    {city: 'Valkenburg', name: 'Valkenburg', state: 'Limburg', countryCode: 'NL', type: 'city'},
    'Limburg, The Netherlands • Place',
  ],
  [
    {city: 'Utrecht', name: 'Utrecht', state: 'Utrecht', countryCode: 'NL', type: 'city'},
    'The Netherlands • Place',
  ],
  [{city: 'Boston', countryCode: 'US', type: 'region'}, 'Boston • Region'],
  [{countryCode: 'BE', type: 'country'}, 'Country'],
])('describes the area and type of a place: %o', (place, text) => {
  expect(describePlace({id: 'osm-1', ...place}, formatMessage)).toBe(text);
});
