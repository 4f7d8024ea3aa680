import type {Messages} from '../messageIds';

const messages: Messages = {
  'app.main-menu.account': 'Account',
  'app.main-menu.favourites': 'I miei preferiti',
  'app.tab-nav.favorites': 'Preferiti',
  'app.tab-nav.search': 'Cerca',
  'app.unavailableOffline.header.title': 'Non disponibile offline',
  'app.update.alert.description':
    'È disponibile una nuova versione di Tarvio. Aggiorna l’app per continuare.',
  'app.update.alert.update': 'Aggiorna ora',
  'booking.resultPage.screenTitle': 'I miei soggiorni',
  'error.connection': 'Non è disponibile offline. Connettiti a Internet e riprova.',
  'error.general': 'Qualcosa è andato storto. Riprova più tardi.',
  'general.button.back': 'Indietro',
  'general.button.close': 'Chiudi',
  'home.overview.tabs.routeplanner': 'Percorso',
  'home.sheet.header.title': 'Dove vuoi andare?',
  'journeys.title': 'Viaggi',
  'language.de': 'Tedesco',
  'language.en': 'Inglese',
  'language.es': 'Spagnolo',
  'language.fr': 'Francese',
  'language.it': 'Italiano',
  'language.nl': 'Olandese',
  'poi.booking.bookCTA': 'Prenota ora',
  'profile.privacy.public.description.title': 'Profilo pubblico',
};

export default messages;
