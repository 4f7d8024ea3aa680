import type {
  Address,
  Amenity,
  DiscountType,
  LocationMetaData,
  LocationResponse,
  Surrounding,
  Terrain,
} from '@/api/apiV2/types.gen';
import {periodOf} from '../apiV1/period';
import {partnerIdOf} from '../apiV1/poi';
import type {ServiceRequest} from '../contract/handlers';
import {photosOf} from '../people/photos';
import {changesOf} from '../people/siteChanges';
import {isBookable} from '../search/filters';
import {translatedPermalinksOf} from '../search/names';
import type {Locale, Price, Site} from '../world/model';
import {world} from '../world/world';
import {toMedia} from './media';
import {toRentalUnit} from './rentalUnit';
import {withChanges} from './withChanges';

/** A site in the format of API v2. */
export const toLocation = (
  site: Site,
  {state, locale, origin}: Pick<ServiceRequest, 'state' | 'locale' | 'origin'>,
): LocationResponse => {
  const photos = photosOf(state, {kind: 'pois', subject: site});
  const media = photos.map((photo, order) => toMedia(photo, order, origin));
  const sitePhotos = media.filter(({displayType}) => displayType !== 'about_us');
  const texts = world.describe(site);
  const isClaimed = site.hostId !== undefined;
  const location: LocationResponse = {
    id: site.uuid,
    poiId: `${site.id}`,
    siteCode: `${site.sitecode}`,
    name: site.name,
    description: texts[locale],
    descriptionTranslations: {...texts},
    rating: site.rating,
    address: toAddress(site, locale),
    aboutUs: {...(isClaimed && world.hostById(site.hostId!)?.about)},
    isClaimed,
    type: site.type,
    status: site.status,
    media: media.filter(({displayType}) => HOST_DISPLAY_TYPES.includes(displayType)),
    photos: {
      items: sitePhotos,
      total: sitePhotos.length,
      offset: 0,
      limit: Math.max(sitePhotos.length, 1),
    },
    coverPhoto: media.find(({displayType}) => displayType === 'cover_photo'),
    rentalUnits: world.rentalUnitsOf(site).map((unit) => toRentalUnit(unit, site, locale, origin)),
    metaData: toMetaData(site),
    filters: {isClaimed, isGreenKey: site.hasGreenKey},
    usps: [],
    translatedPermalinks: translatedPermalinksOf(site),
    links: site.bookingSystem === 'BOOKING_REQUEST' ? [bookingRequestLink(site, locale)] : [],
    contactDetails: {
      email: site.contact.email,
      phoneNumber: site.contact.phone,
      website: site.contact.website,
    },
    affiliateLink:
      site.bookingSystem === 'CAMPSPACE'
        ? `${origin}/services/website/partner/${site.sitecode}`
        : null,
    bookingSystem: site.bookingSystem,
    externalSystemIds: {
      campspace: site.bookingSystem === 'CAMPSPACE' ? partnerIdOf(site) : null,
      bexora: site.bookingSystem === 'BEXORA' ? partnerIdOf(site) : null,
    },
    prices: site.prices.map(toPrice),
    amenities: site.amenities as Amenity[],
    terrain: [...site.terrain] as Terrain[],
    surroundings: [...site.surroundings] as Surrounding[],
    location: {latitude: site.lat, longitude: site.lon},
    discounts: [...site.discounts] as DiscountType[],
    limits: {
      maxCapacity: site.limits.spots,
      maxStayHours: site.limits.stay,
      maxCamperLength: site.limits.length && Math.floor(site.limits.length),
    },
    createdAt: site.createdAt,
    modifiedAt: site.modifiedAt,
  };
  return withChanges(location, changesOf(state, site), locale);
};

const HOST_DISPLAY_TYPES = ['owner_generated', 'about_us'];

export const toPrice = (price: Price) => ({
  ...periodOf(price),
  currency: price.currency,
  pricePerNight: price.perNight,
  totalPrice: price.total,
  touristTaxPrice: price.touristTax,
});

const toAddress = (site: Site, locale: Locale): Address => {
  const {street, houseNumber, postalCode} = site.address;
  const nameOf = (id: number) => world.placeById(id)!.names[locale];
  return {
    street,
    houseNumber,
    postalCode,
    province: site.regionIds.length ? nameOf(site.regionIds[0]) : '',
    city: nameOf(site.cityId),
    country: nameOf(site.countryId),
    line1: `${street} ${houseNumber}`.trim(),
  };
};

const toMetaData = (site: Site): LocationMetaData => {
  const isFree = site.subscription === 'free';
  const hasVideo = site.subscription === 'premium' || site.subscription === 'ultimate';
  return {
    subscriptionType: site.subscription,
    hasSubscription: !isFree,
    maxOwnerPhotos: isFree ? 0 : 20,
    allowEdit: true,
    allowEditAboutUsInfo: !isFree,
    allowVideoUpload: hasVideo,
    maxVideoUploadSize: hasVideo ? 100_000_000 : 0,
    isBookable: isBookable(site),
    // Hosts with a paid subscription get a page without nearby sites.
    showNearbyLocations: isFree,
  };
};

/** The page on which travellers ask the host for a pitch, relative to the website's URL. */
const bookingRequestLink = ({sitecode}: Site, locale: Locale) => ({
  rel: 'booking-on-request',
  href: `/${locale}/booking-request/${sitecode}`,
  method: 'GET',
});
