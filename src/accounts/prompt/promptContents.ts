import addLocation from '@/assets/images/onboarding/signup-locatie_toevoegen.png';
import addPhoto from '@/assets/images/onboarding/signup-foto_toevoegen.png';
import addReview from '@/assets/images/onboarding/signup-review_toevoegen.png';
import bookingDe from '@/assets/images/onboarding/signup-boeken_DE.png';
import bookingEn from '@/assets/images/onboarding/signup-boeken_EN.png';
import bookingEs from '@/assets/images/onboarding/signup-boeken_ES.png';
import bookingFr from '@/assets/images/onboarding/signup-boeken_FR.png';
import bookingIt from '@/assets/images/onboarding/signup-boeken_IT.png';
import bookingNl from '@/assets/images/onboarding/signup-boeken_NL.png';
import anything from '@/assets/images/onboarding/signup-default.png';
import change from '@/assets/images/onboarding/signup-wijziging.png';
import route from '@/assets/images/onboarding/signup-route_details.png';
import type {Locale} from '@/core/configs/configsSlice';
import {NAVIGATORS, SCREENS, type RouteName} from '@/core/screens';

/** The picture contains text, so each language has its own. `script/onboarding` draws them. */
const bookingImages: Record<Locale, number> = {
  nl: bookingNl,
  de: bookingDe,
  en: bookingEn,
  es: bookingEs,
  fr: bookingFr,
  it: bookingIt,
};

/** `topic` is the last part of the message ids, `source` the name for analytics. */
const contents = {
  [SCREENS.poiBooking]: {topic: 'booking', source: 'booking', image: undefined},
  [SCREENS.routeDetailScreen]: {topic: 'route-details', source: 'routeDetail', image: route},
  [SCREENS.addLocation]: {topic: 'add-location', source: 'addLocation', image: addLocation},
  [SCREENS.editLocation]: {topic: 'change-location', source: 'editLocation', image: change},
  [NAVIGATORS.addReview]: {topic: 'reviews', source: 'addReview', image: addReview},
  [NAVIGATORS.addPhotos]: {topic: 'add-picture', source: 'addPhotos', image: addPhoto},
  [SCREENS.createJourney]: {topic: 'create-journey', source: 'createJourney', image: route},
  [SCREENS.editJourney]: {topic: 'edit-journey', source: 'editJourney', image: change},
} as const;
const defaultContent = {topic: 'default', source: 'default', image: anything} as const;

type Content = (typeof contents)[keyof typeof contents] | typeof defaultContent;

/** The picture and texts of the sign-in prompt, depending on the screen that needs an account. */
export function mapScreenNameToImage(destination: RouteName | undefined, locale: Locale) {
  const known: Partial<Record<RouteName, Content>> = contents;
  const {topic, source, image} = (destination && known[destination]) || defaultContent;
  return {
    image: image ?? bookingImages[locale],
    title: `onboarding.start.title.${topic}`,
    body: `onboarding.start.body.${topic}`,
    source,
  } as const;
}
