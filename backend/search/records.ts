import type {LocationDetailed, LocationMapMarker, LocationPrice} from '@/api/search/types.gen';
import {DUVIVOVAVOD_UNKNOWN, SUBSCRIPTION} from '@/core/constants';
import {periodOf} from '../apiV1/period';
import type {DayOfYear, Locale, Point, Price, Site} from '../world/model';
import {world} from '../world/world';
import {isBookable} from './filters';
import {distanceBetween} from './geo';
import {permalinkOf, subtitleOf, translatedPermalinksOf} from './names';
import {priceRangeOf, eurosOf, priceOn} from './prices';
import {priceOfStay, type Stay} from './unitPrices';

/** What a card depends on besides its site. */
export interface CardContext {
  locale: Locale;
  /** This server's URL, for full URLs of pictures. */
  origin: string;
  /** The first night of the trip, or today. */
  day: DayOfYear;
  /** The stay for which the card shows a live price. */
  stay?: Stay;
  /** Distances are measured from there. */
  from?: Point;
}

export const idOf = (site: Site) => `poi-${site.id}`;

export const subscriptionLevelOf = ({subscription}: Site) => levels.get(subscription)!;
const levels = new Map<string, number>(
  Object.values(SUBSCRIPTION).map(({name, level}) => [name, level]),
);

export const toMarker = (site: Site): LocationMapMarker => ({
  id: idOf(site),
  type: site.type,
  location: {lat: site.lat, lon: site.lon},
  isBookable: isBookable(site),
  isClaimed: site.hostId !== undefined,
  sitecode: site.sitecode,
  subscriptionLevel: subscriptionLevelOf(site),
});

export const toCard = (
  site: Site,
  {locale, origin, day, stay, from}: CardContext,
): LocationDetailed => {
  const price = priceOn(site, day);
  const [cover] = world.photosOf(site);
  return {
    id: idOf(site),
    type: site.type,
    title: site.name,
    location: {lat: site.lat, lon: site.lon},
    sitecode: site.sitecode,
    subtitle: subtitleOf(site, locale),
    permalink: permalinkOf(site, locale),
    translatedPermalinks: translatedPermalinksOf(site),
    thumbnail: cover && origin + cover.path,
    filters: {
      rating: site.rating,
      numberOfReviews: site.reviewCount,
      maxDuvivoVavod: site.limits.spots ?? DUVIVOVAVOD_UNKNOWN,
      poiType: site.type,
      price: price ?? undefined,
      prices: site.prices.map(toSeason),
      isBookable: isBookable(site),
      isClaimed: site.hostId !== undefined,
    },
    priceRange: priceRangeOf(price),
    price: stay && livePrice(site, stay),
    subscriptionLevel: subscriptionLevelOf(site),
    metaData: from && {distance: Math.round(distanceBetween(from, site))},
  };
};

/** A card that also has the price range of each season. */
export const toPreview = (site: Site, context: CardContext): LocationDetailed => {
  const card = toCard(site, context);
  const prices = site.prices.map((price) => ({
    ...toSeason(price),
    priceRange: priceRangeOf(eurosOf(price)),
  }));
  return {...card, filters: {...card.filters, prices}};
};

const toSeason = (price: Price): LocationPrice => {
  const {startDate: dateFrom, endDate: dateTo} = periodOf(price);
  return {dateFrom, dateTo, price: eurosOf(price) ?? undefined, discount: false};
};

/** The price per night of the cheapest unit that has room for everybody. */
const livePrice = (site: Site, stay: Stay) => {
  const prices = world
    .rentalUnitsOf(site)
    .flatMap((unit) => priceOfStay(unit, site, stay)?.pricePerNight ?? []);
  return prices.length ? Math.min(...prices) : undefined;
};
