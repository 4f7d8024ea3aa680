import type {Texts} from '../world/model';

export type Page =
  | 'profile'
  | 'account'
  | 'newLocation'
  | 'editLocation'
  | 'faq'
  | 'privacy'
  | 'terms'
  | 'benefits'
  | 'article';

export const titles: Record<Page, Texts> = {
  profile: {
    nl: 'Je profiel',
    en: 'Your profile',
    de: 'Dein Profil',
    fr: 'Ton profil',
    es: 'Tu perfil',
    it: 'Il tuo profilo',
  },
  account: {
    nl: 'Je account',
    en: 'Your account',
    de: 'Dein Konto',
    fr: 'Ton compte',
    es: 'Tu cuenta',
    it: 'Il tuo account',
  },
  newLocation: {
    nl: 'Locatie toevoegen',
    en: 'Add a location',
    de: 'Platz hinzufügen',
    fr: 'Ajouter un lieu',
    es: 'Añadir un lugar',
    it: 'Aggiungi un luogo',
  },
  editLocation: {
    nl: 'Wijziging doorgeven',
    en: 'Suggest a change',
    de: 'Änderung vorschlagen',
    fr: 'Proposer une modification',
    es: 'Proponer un cambio',
    it: 'Proponi una modifica',
  },
  faq: {
    nl: 'Veelgestelde vragen',
    en: 'Frequently asked questions',
    de: 'Häufige Fragen',
    fr: 'Questions fréquentes',
    es: 'Preguntas frecuentes',
    it: 'Domande frequenti',
  },
  privacy: {
    nl: 'Privacyverklaring',
    en: 'Privacy statement',
    de: 'Datenschutzerklärung',
    fr: 'Politique de confidentialité',
    es: 'Declaración de privacidad',
    it: 'Informativa sulla privacy',
  },
  terms: {
    nl: 'Gebruiksvoorwaarden',
    en: 'Terms of use',
    de: 'Nutzungsbedingungen',
    fr: "Conditions d'utilisation",
    es: 'Condiciones de uso',
    it: "Condizioni d'uso",
  },
  benefits: {
    nl: 'Voordelen van de app',
    en: 'Benefits of the app',
    de: 'Vorteile der App',
    fr: "Avantages de l'application",
    es: 'Ventajas de la aplicación',
    it: "Vantaggi dell'app",
  },
  article: {
    nl: 'Artikel',
    en: 'Article',
    de: 'Artikel',
    fr: 'Article',
    es: 'Artículo',
    it: 'Articolo',
  },
};

export const emptyPageNotice: Texts = {
  nl: 'Deze pagina staat op de website. Hier, op je eigen computer, is ze leeg.',
  en: 'This page is part of the website. Here, on your own computer, it is empty.',
  de: 'Diese Seite gehört zur Website. Hier, auf deinem eigenen Rechner, ist sie leer.',
  fr: 'Cette page fait partie du site web. Ici, sur ton ordinateur, elle est vide.',
  es: 'Esta página forma parte del sitio web. Aquí, en tu ordenador, está vacía.',
  it: 'Questa pagina fa parte del sito web. Qui, sul tuo computer, è vuota.',
};

export const signedInAs: Texts = {
  nl: 'Ingelogd als',
  en: 'Signed in as',
  de: 'Angemeldet als',
  fr: 'Connecté en tant que',
  es: 'Has iniciado sesión como',
  it: 'Hai effettuato l’accesso come',
};

export const notSignedIn: Texts = {
  nl: 'Niet ingelogd',
  en: 'Not signed in',
  de: 'Nicht angemeldet',
  fr: 'Non connecté',
  es: 'Sin iniciar sesión',
  it: 'Accesso non effettuato',
};
