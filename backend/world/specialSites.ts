import type {Site} from './model';

/**
 * One site for each special case, by its sitecode. Most of them are special by chance: if changes
 * to the world make one ordinary, a test fails, and the case needs another site.
 */
export const specialSites = {
  bookableWithUnits: 73251,
  bookableAtBexora: 17826,
  bookableOnRequest: 91977,
  bookableAtCampspace: 66782,

  swissFrancs: 28597,
  pounds: 81162,
  swedishKronor: 41547,
  norwegianKroner: 49462,
  danishKroner: 28581,
  zloty: 89770,
  koruna: 90487,

  free: 19268,
  priceUnknown: 33664,
  pricesAndSeasonUnknown: 66061,
  openInSummer: 58142,
  openOverNewYear: 39396,
  twoSeasons: 36544,
  fourSeasons: 70479,

  spotsNeverCounted: 12787,
  spotsNotGiven: 11349,
  noOvernightStay: 43025,
  /** No overnight stay either, but guests may stay a few hours. */
  shortStay: 80557,
  /** This site has exactly the same position as `noOvernightStay`. */
  sameSpotAsNoOvernightStay: 28617,

  newlyAdded: 14946,
  imported: 46622,
  withoutPhotos: 53103,
  withFilmOnYouTube: 66874,
  withoutReviews: 81278,
  withHostButWithoutReviews: 69662,
  manyReviews: 86938,
  nameOf80Characters: 26542,

  /** The app shows it in the list of its first start. */
  inFirstList: 25012,
  /** Anna shares it in her list "Once around Brittany". */
  inSharedList: 89890,
  /** Andorra is a small download. */
  bookableInAndorra: 86870,
  /** No other site is nearer to this sight of a camper route. */
  nearTribergFalls: 33720,
} as const;

/** Changes for special cases that don't occur by chance, by the id of the site. */
export const siteOverrides: Readonly<Record<number, Partial<Site>>> = {
  1718: {name: 'Aire municipale de camping-cars et halte de montagne, Saint-Martin-de-Belleville'},
};
