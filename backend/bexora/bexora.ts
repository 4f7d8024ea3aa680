import type * as operations from '@/api/bexora/sdk.gen';
import {formatDatetoString} from '@/core/calendarDays';
import {partnerIdOf} from '../apiV1/poi';
import {serve} from '../contract/serve';
import {refuse} from '../contract/refuse';
import {distanceBetween} from '../search/geo';
import {addBooking} from '../people/bookings';
import type {Site} from '../world/model';
import {world} from '../world/world';
import {priceOfTonight, renderPaymentPage} from './paymentPage';

/** Up to these distances from a site, in metres, a guest is `in_range` or `active`. */
const NEAR = 1000;
const FAR = 50_000;

/** The payment service of some sites. No money moves, and guests can pay for a night twice. */
export const bexora = serve<typeof operations>('contract/bexora.yaml', {
  getTarvioLocationsGet: ({query: {bexora_id: id, latitude, longitude}}) => {
    const site = findSite(id);
    if (!site) return [200, {success: false}];
    const distance = distanceBetween({lat: latitude, lon: longitude}, site);
    const status = distance <= NEAR ? 'in_range' : distance <= FAR ? 'active' : 'out_of_range';
    return [200, {success: true, location: {status}}];
  },

  getTarvioLocationsReserve: async ({query}) => {
    const site = findSite(query.bexora_id) ?? refuse(404, 404, 'There is no such location');
    return [200, `${await renderPaymentPage(site, query)}`];
  },
});

/** The payment page reports here that the traveller, known by the e-mail address, has paid. */
bexora.post('/tarvio/locations/reserve', (c) => {
  const {bexora_id: id, email} = c.req.query();
  const {state, signIn} = c.var.backend;
  const site = findSite(id);
  const account = signIn.findByEmail(email);
  if (site && account) {
    addBooking(state, {
      userId: account.localId,
      unitId: `${site.sitecode}`,
      arrivalDate: formatDatetoString(new Date()),
      nights: 1,
      ...priceOfTonight(site),
    });
  }
  return c.body(null, 204);
});

const findSite = (id: string): Site | undefined =>
  world.sites.find((site) => site.bookingSystem === 'BEXORA' && partnerIdOf(site) === id);
