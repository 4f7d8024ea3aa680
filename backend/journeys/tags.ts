import type {Texts} from '../world/model';

export interface Tag {
  id: string;
  /** The same in every language: links and the search use it. */
  identifier: string;
  names: Texts;
}

const tag = (
  number: number,
  identifier: string,
  [nl, en, de, fr, es, it]: [string, string, string, string, string, string],
): Tag => ({
  id: `7a65c1d0-3b1e-4f7a-9c52-${`${number}`.padStart(12, '0')}`,
  identifier,
  names: {nl, en, de, fr, es, it},
});

/** What a journey is about. Its author chooses up to three. */
export const tags: readonly Tag[] = [
  tag(1, 'beach', ['Strand', 'Beach', 'Strand', 'Plage', 'Playa', 'Spiaggia']),
  tag(2, 'lakes', ['Meren', 'Lakes', 'Seen', 'Lacs', 'Lagos', 'Laghi']),
  tag(3, 'mountains', ['Bergen', 'Mountains', 'Berge', 'Montagne', 'Montaña', 'Montagna']),
  tag(4, 'hiking', ['Wandelen', 'Hiking', 'Wandern', 'Randonnée', 'Senderismo', 'Escursioni']),
  tag(5, 'cycling', ['Fietsen', 'Cycling', 'Radfahren', 'Vélo', 'Bicicleta', 'Bicicletta']),
  tag(6, 'children', [
    'Met kinderen',
    'With children',
    'Mit Kindern',
    'Avec des enfants',
    'Con niños',
    'Con bambini',
  ]),
  tag(7, 'dog', [
    'Met de hond',
    'With the dog',
    'Mit Hund',
    'Avec le chien',
    'Con perro',
    'Con il cane',
  ]),
  tag(8, 'food-and-wine', [
    'Eten en wijn',
    'Food and wine',
    'Essen und Wein',
    'Gastronomie et vins',
    'Gastronomía y vino',
    'Cibo e vino',
  ]),
  tag(9, 'towns', [
    'Steden en dorpen',
    'Towns and villages',
    'Städte und Dörfer',
    'Villes et villages',
    'Ciudades y pueblos',
    'Città e borghi',
  ]),
  tag(10, 'quiet', [
    'Rust en ruimte',
    'Peace and quiet',
    'Ruhe und Weite',
    'Au calme',
    'Tranquilidad',
    'Pace e natura',
  ]),
  tag(11, 'islands', ['Eilanden', 'Islands', 'Inseln', 'Îles', 'Islas', 'Isole']),
  tag(12, 'winter', ['Winter', 'Winter', 'Winter', 'Hiver', 'Invierno', 'Inverno']),
];

export const tagById = (id: string) => tags.find((each) => each.id === id);
