import type {Texts} from '../world/model';

type Text = 'choose' | 'other' | 'next' | 'cancel';

export const texts: Record<Text, Texts> = {
  choose: {
    nl: 'Kies een account',
    en: 'Choose an account',
    de: 'Konto auswählen',
    fr: 'Choisis un compte',
    es: 'Elige una cuenta',
    it: 'Scegli un account',
  },
  other: {
    nl: 'Een ander e-mailadres',
    en: 'Another e-mail address',
    de: 'Eine andere E-Mail-Adresse',
    fr: 'Une autre adresse e-mail',
    es: 'Otra dirección de correo',
    it: 'Un altro indirizzo e-mail',
  },
  next: {
    nl: 'Verder',
    en: 'Continue',
    de: 'Weiter',
    fr: 'Continuer',
    es: 'Continuar',
    it: 'Continua',
  },
  cancel: {
    nl: 'Annuleren',
    en: 'Cancel',
    de: 'Abbrechen',
    fr: 'Annuler',
    es: 'Cancelar',
    it: 'Annulla',
  },
};
