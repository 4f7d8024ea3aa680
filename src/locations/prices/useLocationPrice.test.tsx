import {renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {FiltersProvider} from '@/search/FiltersProvider';
import type {PriceRecord} from './prices';
import {useLocationPrice} from './useLocationPrice';

const july = {dateFrom: '1970-07-01', dateTo: '1970-07-31', price: 20};
const august = {dateFrom: '1970-08-01', dateTo: '1970-08-31', price: 25.5};

const show = (prices: PriceRecord[] | undefined, period?: string) => {
  const values = period ? [{field: 'filters.price.date', value: period}] : [];
  const wrapper = ({children}: PropsWithChildren) => (
    <FiltersProvider values={values}>{children}</FiltersProvider>
  );
  return renderHook(() => useLocationPrice(prices), {wrapper}).result.current;
};
const inJuly = '{"fromDate":"2027-07-10","toDate":"2027-07-12"}';
const inMay = '{"fromDate":"2027-05-10","toDate":"2027-05-12"}';

afterEach(() => jest.useRealTimers());

it.each<[string, PriceRecord[] | undefined, string, string | undefined, boolean, boolean]>([
  ['open', [july, august], inJuly, '€20.00', true, true],
  ['closed', [july, august], inMay, '€20.00 - €25.50', false, true],
  ['free', [{...july, price: 0}], inJuly, '€0.00', true, true],
  [
    'in another currency',
    [{startDate: '2027-07-01', endDate: '2027-07-31', totalPrice: 30, currency: 'CHF'}],
    inJuly,
    'CHF 30.00',
    true,
    true,
  ],
  ['without a price', [{dateFrom: '', dateTo: '', price: null}], inJuly, undefined, false, true],
  ['unknown', undefined, inJuly, undefined, false, false],
])(
  'returns the price of a location: %s',
  (_, prices, period, price, isOpen, pricesAndOpeningPeriodKnown) => {
    const shown = show(prices, period);
    expect({...shown, price: shown.price?.replace(/\s/g, ' ')}).toMatchObject({
      price,
      isOpen,
      pricesAndOpeningPeriodKnown,
    });
  },
);

it.each([
  ['without a travel period', undefined],
  ['with an invalid travel period', '{"fromDate":null}'],
])('returns the price of today %s', (_, period) => {
  jest.useFakeTimers({now: new Date(2027, 7, 1, 0, 30)});
  expect(show([july, august], period)).toMatchObject({price: '€25.50', isOpen: true});
});
