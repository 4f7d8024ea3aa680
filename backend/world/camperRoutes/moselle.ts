import type {CamperRoute} from './model';

/** An unfinished route. The app hides it, because the flag `supportedRouteIdsNew` lacks its id. */
export const moselle: CamperRoute = {
  id: 13,
  title: {
    nl: 'Bochten van de Moezel',
    en: 'Bends of the Moselle',
    de: 'Moselschleifen',
    fr: 'Les boucles de la Moselle',
  },
  intro: {nl: 'Binnenkort.', en: 'Coming soon.', de: 'Demnächst.', fr: 'Bientôt.'},
  description: {
    nl: '<p>Twee dagen langs wijnbergen.</p>',
    en: '<p>Two days along vineyards.</p>',
    de: '<p>Zwei Tage durch die Weinberge.</p>',
    fr: '<p>Deux jours au milieu des vignes.</p>',
  },
  countries: ['DE'],
  photos: 0,
  days: [
    {
      title: {
        nl: 'Van Romeinen naar riesling',
        en: 'From Romans to riesling',
        de: 'Von den Römern zum Riesling',
        fr: 'Des Romains au riesling',
      },
      description: {nl: '', en: '', de: '', fr: ''},
      from: 'DE Trier',
      to: 'DE Bernkastel-Kues',
      kilometres: 39,
      hasPhoto: false,
      sights: [],
    },
    {
      title: {
        nl: 'Naar de burcht',
        en: 'To the castle',
        de: 'Zur Burg',
        fr: 'Jusqu’au château',
      },
      description: {nl: '', en: '', de: '', fr: ''},
      from: 'DE Bernkastel-Kues',
      to: 'DE Cochem',
      kilometres: 27,
      hasPhoto: false,
      sights: [],
    },
  ],
};
