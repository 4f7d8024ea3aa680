import type {Messages} from '../messageIds';

const messages: Messages = {
  'app.main-menu.account': 'Cuenta',
  'app.main-menu.favourites': 'Mis favoritos',
  'app.tab-nav.favorites': 'Favoritos',
  'app.tab-nav.search': 'Buscar',
  'app.unavailableOffline.header.title': 'No disponible sin conexión',
  'app.update.alert.description':
    'Hay una nueva versión de Tarvio. Actualiza la aplicación para continuar.',
  'app.update.alert.update': 'Actualizar ahora',
  'booking.resultPage.screenTitle': 'Mis estancias',
  'error.connection':
    'Esto no está disponible sin conexión. Conéctate a internet e inténtalo de nuevo.',
  'error.general': 'Algo ha salido mal. Inténtalo de nuevo más tarde.',
  'general.button.back': 'Volver',
  'general.button.close': 'Cerrar',
  'home.overview.tabs.routeplanner': 'Planificador',
  'home.sheet.header.title': '¿Adónde quieres ir?',
  'journeys.title': 'Viajes',
  'language.de': 'Alemán',
  'language.en': 'Inglés',
  'language.es': 'Español',
  'language.fr': 'Francés',
  'language.it': 'Italiano',
  'language.nl': 'Neerlandés',
  'poi.booking.bookCTA': 'Reservar ahora',
  'profile.privacy.public.description.title': 'Perfil público',
};

export default messages;
