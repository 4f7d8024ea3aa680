import {event, type AtSite} from './event';

export const detailEvents = {
  /** `source` tells where the page was opened from. */
  DETAILVIEW: event<AtSite & {source: string}>('detailview'),
  /** `sitecode` is the site whose page the traveller leaves, not the one that opens. */
  OPEN_DETAILPAGE_FROM_NEARBY_LOCATIONS: event<AtSite>('open_detailpage_from_nearby_locations'),
  PROPOSE_CHANGE: event('propose_change'),
  PROPOSE_CHANGE_FROM_OVERVIEW: event<AtSite>('propose_change_from_overview'),
  SHOW_ALL_AMENITIES: event<AtSite>('show_all_amenities'),
  CLAIMED_LOCATION_MORE_INFO_CLICKED: event('claimed_location_more_info_clicked'),

  // Contact
  CONTACT_SHOWONMAP_CLICKED: event<AtSite>('contact_showonmap'),
  CONTACT_PHONE_CLICKED: event<AtSite>('contact_phone'),
  CONTACT_EMAIL_CLICKED: event<AtSite>('contact_email'),
  CONTACT_WEBSITE_CLICKED: event<AtSite>('contact_website'),
  NAVIGATE_BUTTON_CLICKED: event<AtSite>('routenavigate'),
  COPY_EMAIL: event<AtSite>('copy_email'),
  COPY_COORDINATES: event<AtSite>('copy_coordinates'),
  COPY_DMS_COORDINATES: event<AtSite>('copy_dms_coordinates'),
  COPY_ADRES: event<AtSite>('copy_adres'),

  // Photos
  SHOW_ALL_PHOTOS: event<AtSite>('show_all_photos'),
  SHOW_MORE_PHOTO_MODAL: event('show_more_photo_modal'),
  ADDPHOTO: event<AtSite>('addphoto'),
  ADDPHOTO_FROM_MODAL: event('addphoto_from_modal'),
  ADDPHOTO_IMAGE_CAROUSEL: event('addphoto_imagecarousel'),

  // Reviews
  SHOW_ALL_REVIEWS: event<AtSite>('show_all_reviews'),
  SHOW_MORE_REVIEWS_MODAL: event('show_more_reviews_modal'),
  ADDREVIEW: event('addreview'),
  ADDREVIEW_FROM_MODAL: event<AtSite>('addreview_from_modal'),
  ADDREVIEW_FROM_OVERVIEW: event<AtSite>('addreview_from_overview'),
  REVIEW_SWITCH_TRANSLATE: event('review_switch_translation'),
};
