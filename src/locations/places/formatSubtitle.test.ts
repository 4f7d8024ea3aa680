import {formatSubtitle} from './formatSubtitle';

it('lists places from the smallest to the largest, without duplicates', () => {
  const country = {name: 'Luxembourg', level: 100} as const;
  const region = {name: 'Echternach', level: 201} as const;
  const city = {name: 'Echternach', level: 300} as const;
  expect(formatSubtitle([country, region, city])).toBe('Echternach, Luxembourg');
  expect(formatSubtitle()).toBe('');
});
