import type {ReactNode} from 'react';
import {renderHook} from '@testing-library/react-native';
import type {Locale} from '@/core/configs/configsSlice';
import {IntlProvider} from '@/i18n/IntlProvider';
import german from '@/i18n/messages/de';
import english from '@/i18n/messages/en';
import {
  useAmenitiesList,
  useSurroundingsList,
  useTerrainList,
  type Facility,
} from './facilityLists';

const renderList = (useList: () => Facility[], locale: Locale = 'en') => {
  const wrapper = ({children}: {children: ReactNode}) => (
    <IntlProvider locale={locale} messages={locale === 'de' ? german : english}>
      {children}
    </IntlProvider>
  );
  return renderHook(useList, {wrapper}).result.current.map(({title, label}) =>
    label ? `${title}: ${label}` : title,
  );
};

it('lists the known amenities of a site with their price status', () => {
  const amenities = [
    {name: 'water', priceStatus: 'unpaid'},
    {name: 'helipad', priceStatus: 'paid'},
    {name: 'electricity', priceStatus: 'paid', ampere: 16},
    {name: 'electricity', priceStatus: 'unknown', ampere: 'unknown'},
    {name: 'electricity'},
  ] as const;
  expect(renderList(() => useAmenitiesList([...amenities]))).toEqual([
    'Water: Free',
    'Electricity (16A): Paid',
    'Electricity: Cost unknown',
    'Electricity',
  ]);
});

it('lists only the surroundings that are near', () => {
  const surroundings = {cityNear: false, hikingNear: true, volcanoNear: true, byTheWater: true};
  expect(renderList(() => useSurroundingsList(surroundings))).toEqual(['Hiking', 'By the water']);
});

it.each([
  [{maximumStay: 48}, 'Maximum stay: 48 hours'],
  [{maximumStay: 72}, 'Maximum stay: 72 hours'],
  [{maximumStay: 96}, 'Maximum stay: 4 days'],
  [{maximumStay: 9999}, 'Maximum stay: Unlimited'],
  [{numberOfDuvivoVavod: 999}, 'Number of pitches: Unknown'],
  [{numberOfDuvivoVavod: 1200}, 'Number of pitches: 1200'],
  [{maximumCamperLength: 7.5}, 'Max. motorhome length: 7.5 metres'],
  [{maximumCamperLength: 9999}, 'Max. motorhome length: Unlimited'],
  [{maximumStay: 0, numberOfDuvivoVavod: null}, undefined],
])('formats the limits of a site: %j', (limitations, text) => {
  expect(renderList(() => useTerrainList({}, limitations, 'camperplace'))).toEqual(
    text ? [text] : [],
  );
});

it('says that nobody may stay overnight at a service area', () => {
  const rows = renderList(() => useTerrainList({}, {maximumStay: 4}, 'serviceplace'));
  expect(rows).toEqual(['Maximum stay: No overnight stays']);
});

it('sorts the terrain alphabetically in the selected language', () => {
  const terrain = {grass: true, illuminated: true, hardened: false, atAMarina: true};
  const useList = () => useTerrainList(terrain, {maximumCamperLength: 8}, 'camping');
  expect(renderList(useList)).toEqual([
    'At a marina',
    'Grass',
    'Lit at night',
    'Max. motorhome length: 8 metres',
  ]);
  expect(renderList(useList, 'de')).toEqual([
    'Am Yachthafen',
    'Beleuchtet',
    'Max. Fahrzeuglänge: 8 Meter',
    'Wiese',
  ]);
});
