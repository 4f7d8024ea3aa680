import {Hono, type Context} from 'hono';
import {html} from 'hono/html';
import {createDate} from '@/core/calendarDays';
import {formatCurrency, formatDateRange} from '@/i18n/formatValues';
import {siteBySitecode} from '../apiV1/lookUp';
import type {Environment} from '../contract/backend';
import {addBooking} from '../people/bookings';
import {nightsBetween} from '../search/seasons';
import {priceOfStay} from '../search/unitPrices';
import {locales, type Locale, type Texts} from '../world/model';
import {world} from '../world/world';
import {renderPage} from './page';

/** Pages for sites that can't be booked in the app itself. Only pitches are really booked. */
export const bookingPages = new Hono<Environment>();

bookingPages.get('/:locale/booking-request/:sitecode', (c) =>
  show(c, c.req.param('locale'), {ask: askHost, done: asked}),
);
bookingPages.get('/partner/:sitecode', (c) =>
  show(c, c.req.header('Accept-Language')?.slice(0, 2), {ask: bookHere, done: booked}),
);
bookingPages.get('/:locale/book/:sitecode/:unitId/:userId?', (c) =>
  show(c, c.req.param('locale'), {ask: bookHere, done: booked}, readStay(c).description),
);

/** The booking page sends its own URL here when its button is pressed. */
bookingPages.post('/:locale/book/:sitecode/:unitId/:userId', (c) => {
  const {unitId, userId} = c.req.param();
  const {price} = readStay(c);
  if (price) {
    const {duration: nights, totalPrice} = price;
    const arrivalDate = c.req.query('arrivalDate')!;
    addBooking(c.var.backend.state, {userId, unitId, arrivalDate, nights, totalPrice});
  }
  return c.body(null, 204);
});

const show = (
  c: Context<Environment, '/:sitecode'>,
  language: string | undefined,
  {ask, done}: Record<'ask' | 'done', Texts>,
  stay?: string,
) => {
  const locale: Locale = locales.find((each) => each === language) ?? 'en';
  const {name} = siteBySitecode(c.req.param('sitecode'));
  const book = stay ? 'navigator.sendBeacon(location.href);' : '';
  return c.html(
    renderPage(
      name,
      html`${stay && html`<p>${stay}</p>`}
        <button
          style="font: inherit; padding: 12px 24px"
          onclick="${book} this.hidden = true; this.nextElementSibling.hidden = false"
        >
          ${ask[locale]}
        </button>
        <p role="status" hidden>${done[locale]}</p>`,
      locale,
    ),
  );
};

/** Reads the rental unit and the stay that the app has put into the URL. */
const readStay = (c: Context<Environment, '/:locale/:sitecode/:unitId'>) => {
  const {locale: language, sitecode, unitId} = c.req.param();
  const locale: Locale = locales.find((each) => each === language) ?? 'en';
  const site = siteBySitecode(sitecode);
  const unit = world.rentalUnitsOf(site).find(({id}) => id === unitId);
  const {arrivalDate, departureDate, ...party} = c.req.query();
  if (!unit || !arrivalDate || !departureDate) return {description: unit?.names[locale]};
  const price = priceOfStay(unit, site, {
    nights: nightsBetween(arrivalDate, departureDate),
    persons: Number(party.amountAdults) + Number(party.amountChildren),
    pets: Number(party.amountPets),
  });
  const description = [
    unit.names[locale],
    formatDateRange(locale, createDate(arrivalDate), createDate(departureDate)),
    price && formatCurrency(locale, price.totalPrice, 'EUR'),
  ]
    .filter(Boolean)
    .join(' · ');
  return {description, price};
};

const askHost: Texts = {
  nl: 'Vraag een plek aan',
  en: 'Ask for a spot',
  de: 'Stellfläche anfragen',
  fr: 'Demander un emplacement',
  es: 'Pedir una plaza',
  it: 'Chiedi una piazzola',
};
const asked: Texts = {
  nl: 'Je aanvraag is verstuurd. De beheerder antwoordt per e-mail.',
  en: 'Your request has been sent. The host will answer by e-mail.',
  de: 'Deine Anfrage ist unterwegs. Der Gastgeber antwortet per E-Mail.',
  fr: 'Votre demande est envoyée. L’hôte répondra par e-mail.',
  es: 'Tu solicitud se ha enviado. El anfitrión responderá por correo.',
  it: 'La tua richiesta è stata inviata. Il gestore risponderà via e-mail.',
};
const bookHere: Texts = {
  nl: 'Boek deze plek',
  en: 'Book this spot',
  de: 'Diese Stellfläche buchen',
  fr: 'Réserver cet emplacement',
  es: 'Reservar esta plaza',
  it: 'Prenota questa piazzola',
};
const booked: Texts = {
  nl: 'Geboekt. De route staat in je mail.',
  en: 'Booked. You’ll find the directions in your mail.',
  de: 'Gebucht. Die Anfahrt steht in deiner E-Mail.',
  fr: 'C’est réservé. L’itinéraire est dans votre e-mail.',
  es: 'Reservado. Las indicaciones están en tu correo.',
  it: 'Prenotato. Trovi le indicazioni nella tua e-mail.',
};
