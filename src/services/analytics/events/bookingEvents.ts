import {event, type AtSite, type Id} from './event';

/** Names inside `eventBody`. */
export const ANALYTICS_KEY = {
  MAP_MODE_TYPE: 'Map_mode_type',
  BOOKING_PROVIDER: 'Booking_provider',
  BOOKING_SITECODE: 'sitecode',
} as const;

/** Who takes the booking. */
export const ANALYTICS_VALUE = {
  TRAVELBASE: 'Travelbase',
  BOOK_ON_REQUEST: 'BookOnRequest',
  BEXORA: 'Bexora',
  CAMPSPACE: 'Campspace',
} as const;
type Provider = (typeof ANALYTICS_VALUE)[keyof typeof ANALYTICS_VALUE];

type InEventBody<Body> = {eventBody: Body};
type ProviderBody = {[ANALYTICS_KEY.BOOKING_PROVIDER]: Provider};
type SiteBody = {[ANALYTICS_KEY.BOOKING_SITECODE]: Id};

/** The status comes from the traveller's own profile. */
type Status = {userStatus: string | undefined};
type StatusAtSite = AtSite & Status;
type ClosedSheet = {source: 'close_button' | 'swipe_down'};
/** Both days as "yyyy-MM-dd". */
type Dates = {startDate: string; endDate: string; amount_of_nights: number};
type Party = {adults: number; children: number; pets: number};
type Stay = Dates & Party;
type ClosedWidget = {
  source: 'trigger' | 'open_filters' | 'select_other_filter' | 'tap_outside' | 'apply' | 'clear';
};
/** Prices as they are shown, in euros. */
type Pitch = {pitch_number: Id; price_per_night: string; total_price: string};

/** Logged after `START_BOOKING`: each provider has an event of its own. */
export const startBookingEventFor = (provider: Provider) =>
  event<InEventBody<SiteBody>>(`${bookingEvents.START_BOOKING}_${provider}`);

export const bookingEvents = {
  START_BOOKING: event<InEventBody<ProviderBody & SiteBody>>('start_booking'),
  BOOKING_PICKED_PITCH: event<InEventBody<ProviderBody & {bexoraId: Id}>>('booking_picked_pitch'),
  CHECKIN: event<InEventBody<ProviderBody & {bexoraId: Id}>>('checkin'),
  BOOK_LOCATION_CLICKED: event('click-book-location'),
  BOOK_ON_REQUEST_CLICKED: event('click-book-on-request'),

  // On the detail page
  BOOKING_DP_CTA_CHANGE_DATES: event<StatusAtSite>('booking_dp_cta_change_dates'),
  BOOKING_DP_CTA_SELECT_PITCH: event<StatusAtSite & Stay>('booking_dp_cta_select_pitch'),
  BOOKING_DP_WIDGET_OPEN_CALENDAR: event<StatusAtSite>('booking_dp_widget_open_calender'),
  BOOKING_DP_WIDGET_OPEN_TRAVELPARTY: event<StatusAtSite>('booking_dp_widget_open_travelparty'),
  BOOKING_DP_CALENDAR_APPLY_DATES: event<StatusAtSite & Dates>('booking_dp_calender_apply_dates'),
  BOOKING_DP_CALENDAR_CLOSE: event<StatusAtSite & ClosedSheet>('booking_dp_calender_close'),
  BOOKING_DP_TRAVELPARTY_APPLY: event<StatusAtSite & Party>('booking_dp_travelparty_apply'),
  BOOKING_DP_TRAVELPARTY_CLOSE: event<StatusAtSite & ClosedSheet>('booking_dp_travelparty_close'),

  // Among the quick filters of the search page
  BOOKING_QF_WIDGET_SHOW: event<Status>('booking_qf_widget_show'),
  BOOKING_QF_WIDGET_CLOSE: event<Status & ClosedWidget>('booking_qf_widget_close'),
  BOOKING_QF_WIDGET_OPEN_CALENDAR: event<Status>('booking_qf_widget_open_calender'),
  BOOKING_QF_WIDGET_OPEN_TRAVELPARTY: event<Status>('booking_qf_widget_open_travelparty'),
  BOOKING_QF_CALENDAR_APPLY_DATES: event<Status & Dates>('booking_qf_calender_apply_dates'),
  BOOKING_QF_CALENDAR_CLOSE: event<Status & ClosedSheet>('booking_qf_calender_close'),
  BOOKING_QF_TRAVELPARTY_APPLY: event<Status & Party>('booking_qf_travelparty_apply'),
  BOOKING_QF_TRAVELPARTY_CLOSE: event<Status & ClosedSheet>('booking_qf_travelparty_close'),
  BOOKING_QF_APPLY: event<Status & Stay & {isBookable: boolean}>('booking_qf_apply'),
  BOOKING_QF_CLEAR: event<Status & Stay & {isBookable: boolean}>('booking_qf_clear'),
  BOOKING_QF_TOGGLE_BOOKDIRECT: event<Status & {value: boolean}>('booking_qf_toggle_bookdirect'),

  // On the list of pitches
  BOOKING_PITCHES_PAGEVIEW: event<StatusAtSite>('booking_pitches_pageview'),
  BOOKING_PITCHES_CTA_BOOK_NOW: event<StatusAtSite & Stay & Pitch>('booking_pitches_cta_book_now'),
  BOOKING_PITCHES_SHOW_PHOTO: event<StatusAtSite>('booking_pitches_show_photo'),
  BOOKING_PITCHES_BACK_BUTTON: event<StatusAtSite>('booking_pitches_back_button'),
  BOOKING_PITCHES_SETTINGS_OPEN: event<StatusAtSite>('booking_pitches_settings_open'),
  BOOKING_PITCHES_SETTINGS_CLOSE: event<StatusAtSite & {source: 'tap_outside'}>(
    'booking_pitches_settings_close',
  ),
  BOOKING_PITCHES_SETTINGS_APPLY: event<StatusAtSite & Stay>('booking_pitches_settings_apply'),
  BOOKING_PITCHES_CALENDAR_APPLY_DATES: event<StatusAtSite & Dates>(
    'booking_pitches_calender_apply_dates',
  ),
  BOOKING_PITCHES_CALENDAR_CLOSE: event<StatusAtSite & ClosedSheet>(
    'booking_pitches_calender_close',
  ),
  BOOKING_PITCHES_TRAVELPARTY_APPLY: event<StatusAtSite & Party>(
    'booking_pitches_travelparty_apply',
  ),
  BOOKING_PITCHES_TRAVELPARTY_CLOSE: event<StatusAtSite & ClosedSheet>(
    'booking_pitches_travelparty_close',
  ),
};
