import type {Messages} from '../messageIds';

const messages: Messages = {
  'app.main-menu.account': 'Compte',
  'app.main-menu.favourites': 'Mes favoris',
  'app.tab-nav.favorites': 'Favoris',
  'app.tab-nav.search': 'Rechercher',
  'app.unavailableOffline.header.title': 'Indisponible hors ligne',
  'app.update.alert.description':
    'Une nouvelle version de Tarvio est disponible. Mettez l’application à jour pour continuer.',
  'app.update.alert.update': 'Mettre à jour',
  'booking.resultPage.screenTitle': 'Mes séjours',
  'error.connection':
    'Cette page n’est pas disponible hors ligne. Connectez-vous à Internet et réessayez.',
  'error.general': 'Un problème est survenu. Veuillez réessayer plus tard.',
  'general.button.back': 'Retour',
  'general.button.close': 'Fermer',
  'home.overview.tabs.routeplanner': 'Itinéraire',
  'home.sheet.header.title': 'Où souhaitez-vous aller\u00a0?',
  'journeys.title': 'Voyages',
  'language.de': 'Allemand',
  'language.en': 'Anglais',
  'language.es': 'Espagnol',
  'language.fr': 'Français',
  'language.it': 'Italien',
  'language.nl': 'Néerlandais',
  'poi.booking.bookCTA': 'Réserver',
  'profile.privacy.public.description.title': 'Profil public',
};

export default messages;
