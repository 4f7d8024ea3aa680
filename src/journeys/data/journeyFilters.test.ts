import {initialJourneyFiltersState, useJourneyFiltersStore} from './journeyFiltersStore';
import {buildJourneysQuery} from './journeysQuery';
import {parseJourneyDeeplinkParams} from './parseJourneyDeeplinkParams';

const tags = [
  {id: '1', identifier: 'lakes'},
  {id: '2', identifier: 'dogs'},
];

it.each([
  ['no filters', {}, {}],
  ['one length', {travelDistance: ['short']}, {distanceMin: 0, distanceMax: 250}],
  [
    'neighbouring lengths as one range',
    {travelDuration: ['medium', 'short']},
    {durationMin: 1, durationMax: 21},
  ],
  [
    'short and long as one range without a gap',
    {travelDistance: ['short', 'long']},
    {distanceMin: 0},
  ],
  ['tags by their identifiers', {tags: ['2', '1', 'gone']}, {tags: 'lakes,dogs'}],
] as const)('builds the query for %s', (_, chosen, query) => {
  const filters = {...initialJourneyFiltersState, ...chosen} as typeof initialJourneyFiltersState;
  expect(buildJourneysQuery({filters, tags})).toEqual(query);
});

test('ignores invalid values in a deep link', () => {
  const {filters, ...rest} = parseJourneyDeeplinkParams({
    countries: 'NL,,DE',
    travelDistance: 'short,huge',
    favorites: 'TRUE',
    tags: 'lakes',
    sortBy: 'popular',
  });
  expect(rest).toEqual({tagIdentifiers: ['lakes'], sortBy: undefined});
  expect(filters).toEqual({
    ...initialJourneyFiltersState,
    countries: ['NL', 'DE'],
    travelDistance: ['short'],
  });
});

test('counts only applied filters, not those toggled afterwards', () => {
  const {applyFilters, toggleFavorites} = useJourneyFiltersStore.getState();
  applyFilters({quickFilters: {favorites: true}, countries: ['NL', 'DE']});
  toggleFavorites();
  expect(useJourneyFiltersStore.getState()).toMatchObject({
    quickFilters: {favorites: false},
    appliedFiltersCount: 3,
  });
});
