import type {SvgImage} from '@/platform/map/types';
import {colors} from '@/ui/theme/palette';
import {pinStyles, SELECTED_COLOR, type Badge, type PinType} from './pinStyles';

/** The space for the shadow below the tip of each pin, in points. */
export const SHADOW_HEIGHT = 3.5;

type Pin = {pinType: PinType; badge?: Badge; isSelected?: boolean};

/** A pin in its own size: the map shows it scaled. */
export function drawPin({pinType, badge, isSelected = false}: Pin): SvgImage {
  const {size, color, icon} = pinStyles[pinType] as (typeof pinStyles)['camping'];
  const [width, height] = [size + 10, size + 16];
  const unit = (1.05 * size) / 46;
  const iconSize = size * 0.52;
  const [left, top] = [width / 2 - 18 * unit, height - 46 * unit];
  const fill = isSelected ? SELECTED_COLOR : color;
  const parts = [
    `<g transform="translate(${left} ${top}) scale(${unit})">`,
    `<ellipse cx="18" cy="42.3" rx="6.8" ry="1.9" fill="${colors.greenBlack}" opacity=".25"/>`,
    `<path d="${TEARDROP}" fill="${fill}" stroke="#fff" stroke-width="1.5"/></g>`,
    icon &&
      `<g transform="translate(${(width - iconSize) / 2} ${top + 18 * unit - iconSize / 2}) scale(${iconSize / 256})"><path d="${icon}" fill="#fff" fill-rule="evenodd"/></g>`,
    badge && `<g transform="translate(${width / 2} ${top + 2 * unit})">${badges[badge]}</g>`,
  ];
  return createSvg(width, height, parts.filter(Boolean).join(''));
}

/** The outline of a pin, in a box of 36 by 46. */
const TEARDROP =
  'M18 42C14.5 37.5 2.9 28.5 2.9 17a15.1 15.1 0 0 1 30.2 0C33.1 28.5 21.5 37.5 18 42Z';

const outline = 'stroke="#fff" stroke-width="1.5" stroke-linejoin="round"';

const rosette = Array.from({length: 24}, (_, corner) => {
  const [angle, radius] = [(corner * Math.PI) / 12, corner % 2 ? 6.6 : 8.2];
  return `${(9 + radius * Math.sin(angle)).toFixed(2)} ${(1.5 - radius * Math.cos(angle)).toFixed(2)}`;
}).join('L');

/** The origin is the middle of the pin's upper edge. */
const badges: Record<Badge, string> = {
  heart: `<path d="M9 9.6C5.6 7.4 1.3 4 1.3-.4a4.3 4.3 0 0 1 7.7-2.7A4.3 4.3 0 0 1 16.7-.4C16.7 4 12.4 7.4 9 9.600Z" fill="#ed1b24" ${outline}/>`,
  crown: `<path d="M-.5-5.6 3.8-1.8 9-7.2 11.3-.8 16.3-2 13.6 5.4-.8 2.600Z" fill="#ed612e" ${outline}/>`,
  rosette: `<path d="M${rosette}Z" fill="${colors.pineGreen2}" ${outline}/><path d="m5.6 1.7 2.4 2.4 4.5-4.6" fill="none" stroke="#fff" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"/>`,
};

/** The background of a cluster's number. */
export const drawBubble = (width: number): SvgImage => {
  const shape = (inset: number, fill: string, more = '') =>
    `<rect x="${inset + 2}" y="${inset + 1}" width="${width - 2 * inset}" height="${26 - 2 * inset}" rx="${13 - inset}" fill="${fill}" ${more}/>`;
  const shadow = shape(-0.5, colors.greenBlack, 'opacity=".12" transform="translate(0 1)"');
  return createSvg(width + 4, 30, shadow + shape(0, '#fff') + shape(2, colors.pineGreen2));
};

const createSvg = (width: number, height: number, content: string): SvgImage => ({
  svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`,
  width,
  height,
});
