import type {Locale} from '../../src/core/configs/configsSlice';
import {drawLandscape, type Light} from './landscape';
import {
  drawBubble,
  drawMotorhome,
  drawPin,
  drawRoute,
  drawSign,
  drawTent,
  drawViewfinder,
} from './things';

const evening: Light = {
  sky: ['#fdcb86', '#ffe9c2'],
  hills: ['#e4d09b', '#d5c78f'],
  woods: ['#8fa06b', '#66834f'],
  lake: '#e2cd95',
  meadow: ['#6f9661', '#3c5536'],
  trees: '#2d4730',
};
const morning: Light = {
  sky: ['#9fd0e6', '#e9f3e6'],
  hills: ['#b9d3cb', '#a3c4b0'],
  woods: ['#7faa86', '#558b67'],
  lake: '#bfdde0',
  meadow: ['#6aa272', '#2f5f49'],
  trees: '#244b3b',
};
const autumn: Light = {
  sky: ['#f6b487', '#fde3c4'],
  hills: ['#e2b595', '#cfa284'],
  woods: ['#b07f5c', '#8a6a4c'],
  lake: '#ecc6a2',
  meadow: ['#8f9a5c', '#4c5a37'],
  trees: '#3b4a33',
};

const GREEN = '#0c8746';
const ORANGE = '#ed612e';

/** The text on the sign of a reserved pitch. */
const reserved = {
  NL: 'Gereserveerd',
  DE: 'Reserviert',
  EN: 'Reserved',
  ES: 'Reservado',
  FR: 'Réservé',
  IT: 'Riservato',
} satisfies Record<Uppercase<Locale>, string>;

/** The pictures of the sign-in prompt, as SVG by file name. */
export const onboardingPictures: Record<string, string> = {
  'signup-default': drawLandscape(evening, 3, drawMotorhome(212, 258) + drawTent(278, 257)),
  'signup-route_details': drawLandscape(
    morning,
    5,
    drawRoute('M122 236C90 190 150 176 186 190S262 176 250 128') +
      drawPin(122, 238, 0.42, GREEN) +
      drawPin(250, 128, 0.62, ORANGE) +
      drawMotorhome(212, 262),
  ),
  'signup-locatie_toevoegen': drawLandscape(
    morning,
    11,
    drawMotorhome(236, 258) + drawPin(142, 266, 1.15, GREEN, 'plus'),
  ),
  'signup-wijziging': drawLandscape(
    autumn,
    8,
    drawMotorhome(236, 258) + drawPin(142, 266, 1.15, ORANGE, 'edit'),
  ),
  'signup-review_toevoegen': drawLandscape(
    evening,
    14,
    drawMotorhome(206, 260) + drawBubble(196, 202, 'starRating', 5, '#f5a623'),
  ),
  'signup-foto_toevoegen': drawLandscape(
    autumn,
    20,
    drawMotorhome(204, 258) + drawTent(268, 257) + drawViewfinder(126, 146, 176, 126),
  ),
  ...Object.fromEntries(
    Object.entries(reserved).map(([language, word]) => [
      `signup-boeken_${language}`,
      drawLandscape(morning, 17, drawMotorhome(240, 256) + drawSign(134, 266, word)),
    ]),
  ),
};
