import type {Messages} from '../messageIds';

const messages: Messages = {
  'app.main-menu.account': 'Account',
  'app.main-menu.favourites': 'Mijn favorieten',
  'app.tab-nav.favorites': 'Favorieten',
  'app.tab-nav.search': 'Zoeken',
  'app.unavailableOffline.header.title': 'Offline niet beschikbaar',
  'app.update.alert.description':
    'Er is een nieuwe versie van Tarvio. Update de app om verder te gaan.',
  'app.update.alert.update': 'Nu updaten',
  'booking.resultPage.screenTitle': 'Mijn verblijven',
  'error.connection':
    'Dit is offline niet beschikbaar. Maak verbinding met internet en probeer het opnieuw.',
  'error.general': 'Er ging iets mis. Probeer het later nog eens.',
  'general.button.back': 'Terug',
  'general.button.close': 'Sluiten',
  'home.overview.tabs.routeplanner': 'Routeplanner',
  'home.sheet.header.title': 'Waar wil je heen?',
  'journeys.title': 'Reizen',
  'language.de': 'Duits',
  'language.en': 'Engels',
  'language.es': 'Spaans',
  'language.fr': 'Frans',
  'language.it': 'Italiaans',
  'language.nl': 'Nederlands',
  'poi.booking.bookCTA': 'Nu boeken',
  'profile.privacy.public.description.title': 'Openbaar profiel',
};

export default messages;
