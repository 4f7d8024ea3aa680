import type {GlMap} from './library';
import type {SvgImage, MapViewProps} from './types';

type Images = NonNullable<MapViewProps['images']>;
type RenderedImages = [name: string, picture: ImageData][];

const cache = new Map<Images, Promise<RenderedImages>>();

/** Cached, because all maps of the app use the same images. */
export const renderImages = (images: Images) => {
  const rendering = cache.get(images) ?? renderAll(images as Record<string, SvgImage>);
  cache.set(images, rendering);
  return rendering;
};

/**
 * Draws the images at the screen's resolution. They are combined in one SVG, because browsers
 * create a document for each SVG, which takes longer than drawing it.
 */
const renderAll = async (svgImages: Record<string, SvgImage>): Promise<RenderedImages> => {
  const pixels = (points: number) => Math.ceil(points * window.devicePixelRatio);
  let bottom = 0;
  const pieces = Object.entries(svgImages).map(([name, {svg, width, height}]) => {
    const piece = {name, svg, top: bottom, width: pixels(width), height: pixels(height)};
    bottom += piece.height;
    return piece;
  });
  if (!bottom) return [];

  const size = {width: Math.max(...pieces.map(({width}) => width)), height: bottom};
  const context = Object.assign(document.createElement('canvas'), size).getContext('2d', {
    willReadFrequently: true,
  })!;
  context.drawImage(await loadSprite(pieces, size), 0, 0);
  return pieces.map(({name, top, width, height}) => [
    name,
    context.getImageData(0, top, width, height),
  ]);
};

type Size = {width: number; height: number};

const loadSprite = async (pieces: ({svg: string; top: number} & Size)[], size: Size) => {
  const parts = pieces.map(({svg, top, width, height}) =>
    svg.replace(/width="\S+" height="\S+"/, `y="${top}" width="${width}" height="${height}"`),
  );
  const sprite = `<svg xmlns="http://www.w3.org/2000/svg" width="${size.width}" height="${size.height}">${parts.join('')}</svg>`;
  const picture = new Image();
  picture.src = `data:image/svg+xml,${encodeURIComponent(sprite)}`;
  await picture.decode();
  return picture;
};

export const addImages = (map: GlMap, pictures: RenderedImages) => {
  for (const [name, picture] of pictures) {
    map.addImage(name, picture, {pixelRatio: window.devicePixelRatio});
  }
};
