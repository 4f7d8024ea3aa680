import {accountEvents} from './events/accountEvents';
import {bookingEvents} from './events/bookingEvents';
import {detailEvents} from './events/detailEvents';
import {favouriteEvents} from './events/favouriteEvents';
import {journeyEvents} from './events/journeyEvents';
import {routeEvents} from './events/routeEvents';
import {searchEvents} from './events/searchEvents';

/** All events that the app can log, with the types of their parameters. */
export const ANALYTICS_EVENT = {
  ...accountEvents,
  ...searchEvents,
  ...detailEvents,
  ...favouriteEvents,
  ...bookingEvents,
  ...routeEvents,
  ...journeyEvents,
};
