import {html} from 'hono/html';
import type {GetTarvioLocationsReserveData} from '@/api/bexora/types.gen';
import {dayOfYear, isInSeason} from '../search/seasons';
import type {Site} from '../world/model';
import {renderPage} from '../website/page';

type Query = GetTarvioLocationsReserveData['query'];

/** Shows the price of one night, with one button to pay and one to let the payment fail. */
export const renderPaymentPage = (site: Site, query: Query) => {
  const locale = languages.find((each) => query.language.startsWith(each)) ?? 'en';
  const texts = words[locale];
  const {totalPrice, currency} = priceOfTonight(site);
  const price = new Intl.NumberFormat(locale, {style: 'currency', currency}).format(totalPrice);
  const name = `${query.first_name} ${query.last_name}`.trim();
  return renderPage(
    site.name,
    html`<p>${texts.oneNight} <b>${price}</b></p>
      <p>${[name, query.email].filter(Boolean).join(', ')}</p>
      <p onclick="navigator.sendBeacon(location.href)">
        ${button(query.success_callback, texts.pay, '#0c8746')}
      </p>
      <p>${button(query.failure_callback, texts.fail, '#537679')}</p>
      <p style="color: #537679">${texts.noMoney}</p>
      <script>
        // In an iframe, browsers ignore links to "tarvio:", so the app has to open them.
        if (parent !== window)
          document.addEventListener('click', (event) => {
            const link = event.target.closest('a');
            if (!link) return;
            event.preventDefault();
            parent.postMessage({link: link.href}, location.origin);
          });
      </script>`,
    locale,
  );
};

export const priceOfTonight = ({prices}: Site) => {
  const today = dayOfYear(new Date());
  const {total, currency = 'EUR'} = prices.find((price) => isInSeason(today, price)) ?? {};
  return {totalPrice: total ?? 0, currency};
};

/** The links come from the request, so only those that open the app are accepted. */
const button = (link: string, title: string, colour: string) =>
  html`<a
    href="${link.startsWith('tarvio:') ? link : 'tarvio://'}"
    style="display: block; padding: 12px; border-radius: 8px; text-align: center; text-decoration: none; color: white; background: ${colour}"
    >${title}</a
  >`;

const languages = ['en', 'nl', 'de', 'fr'] as const;

const words = {
  en: {
    oneNight: 'One night:',
    pay: 'Pay',
    fail: 'Let the payment fail',
    noMoney: 'This page is for trying things out. No money moves.',
  },
  nl: {
    oneNight: 'Eén nacht:',
    pay: 'Betalen',
    fail: 'Laat de betaling mislukken',
    noMoney: 'Deze pagina is om uit te proberen. Er wordt niets afgeschreven.',
  },
  de: {
    oneNight: 'Eine Nacht:',
    pay: 'Bezahlen',
    fail: 'Zahlung scheitern lassen',
    noMoney: 'Diese Seite ist zum Ausprobieren. Es fließt kein Geld.',
  },
  fr: {
    oneNight: 'Une nuit\u00a0:',
    pay: 'Payer',
    fail: 'Faire échouer le paiement',
    noMoney: 'Cette page sert à essayer. Aucun argent ne circule.',
  },
};
