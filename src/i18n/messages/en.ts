/** The English table is the list of all message ids: the five others must hold the same. */
const messages = {
  'app.main-menu.account': 'Account',
  'app.main-menu.favourites': 'My favourites',
  'app.tab-nav.favorites': 'Favourites',
  'app.tab-nav.search': 'Search',
  'app.unavailableOffline.header.title': 'Unavailable Offline',
  'app.update.alert.description': 'There’s a new version of Tarvio. Update the app to carry on.',
  'app.update.alert.update': 'Update now',
  'booking.resultPage.screenTitle': 'My registered stays',
  'error.connection':
    'This is not available offline. Please connect to the internet and try again.',
  'error.general': 'Something went wrong. Please try again later.',
  'general.button.back': 'Back',
  'general.button.close': 'Close',
  'home.overview.tabs.routeplanner': 'Trip planner',
  'home.sheet.header.title': 'Where do you want to go?',
  'journeys.title': 'Journeys',
  'language.de': 'German',
  'language.en': 'English',
  'language.es': 'Spanish',
  'language.fr': 'French',
  'language.it': 'Italian',
  'language.nl': 'Dutch',
  'poi.booking.bookCTA': 'Book now',
  'profile.privacy.public.description.title': 'Public profile',
};

export default messages;
