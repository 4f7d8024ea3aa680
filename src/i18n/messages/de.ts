import type {Messages} from '../messageIds';

const messages: Messages = {
  'app.main-menu.account': 'Konto',
  'app.main-menu.favourites': 'Meine Favoriten',
  'app.tab-nav.favorites': 'Favoriten',
  'app.tab-nav.search': 'Suche',
  'app.unavailableOffline.header.title': 'Offline nicht verfügbar',
  'app.update.alert.description':
    'Es gibt eine neue Version von Tarvio. Aktualisiere die App, dann geht es weiter.',
  'app.update.alert.update': 'Jetzt aktualisieren',
  'booking.resultPage.screenTitle': 'Meine Aufenthalte',
  'error.connection':
    'Das ist offline nicht verfügbar. Verbinde dich mit dem Internet und versuche es noch einmal.',
  'error.general': 'Da ist etwas schiefgelaufen. Bitte versuche es später noch einmal.',
  'general.button.back': 'Zurück',
  'general.button.close': 'Schließen',
  'home.overview.tabs.routeplanner': 'Routenplaner',
  'home.sheet.header.title': 'Wohin soll es gehen?',
  'journeys.title': 'Reisen',
  'language.de': 'Deutsch',
  'language.en': 'Englisch',
  'language.es': 'Spanisch',
  'language.fr': 'Französisch',
  'language.it': 'Italienisch',
  'language.nl': 'Niederländisch',
  'poi.booking.bookCTA': 'Jetzt buchen',
  'profile.privacy.public.description.title': 'Öffentliches Profil',
};

export default messages;
