import type {LocationResponse} from '@/api/apiV2/types.gen';
import {getBookingData} from './bookingChannels';

const link = {rel: 'booking-on-request', href: '/request', method: 'GET'};
const onRequest = {links: [{...link, rel: 'self'}, link]};
const bexora = {
  bookingPartners: [
    {platform: 'other', id: '1'},
    {platform: 'BEXORA', id: '2'},
    {platform: 'bexora', id: '3'},
  ],
};
const bookable = (
  isBookable: boolean,
  bookingSystem: LocationResponse['bookingSystem'] = 'NONE',
) => ({
  metaData: {isBookable} as LocationResponse['metaData'],
  bookingSystem,
});
const none = {
  bexoraId: undefined,
  bookingOnRequestLink: undefined,
  isTravelBase: false,
  isCampspace: false,
  isProvidedExternally: false,
};

it.each<[string, Parameters<typeof getBookingData>, Partial<typeof none> | object]>([
  ['nothing is loaded', [], {}],
  [
    'the payment service knows it, even if it is not bookable',
    [bexora, bookable(false, 'CAMPSPACE')],
    {bexoraId: '2'},
  ],
  ['on request', [{}, {...bookable(true), ...onRequest}], {bookingOnRequestLink: link}],
  ['with us', [{}, bookable(true)], {isTravelBase: true}],
  [
    'at the partner',
    [undefined, bookable(true, 'CAMPSPACE')],
    {isTravelBase: true, isCampspace: true, isProvidedExternally: true},
  ],
  ['at the partner, offline', [{type: 'microcamping'}], {isProvidedExternally: true}],
  ['not at the partner', [{type: 'microcamping'}, bookable(false)], {}],
  [
    'at the partner and on request',
    [{}, {...bookable(true, 'CAMPSPACE'), ...onRequest}],
    {bookingOnRequestLink: link, isCampspace: true, isProvidedExternally: true},
  ],
])('finds the ways to book: %s', (_, records, channels) => {
  expect(getBookingData(...records)).toEqual({...none, ...channels});
});
