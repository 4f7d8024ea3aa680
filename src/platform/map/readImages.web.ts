import type {GlMap} from './library';
import type {MapViewProps} from './types';

type Images = NonNullable<MapViewProps['images']>;
type Pictures = (readonly [name: string, picture: HTMLImageElement])[];

const known = new Map<Images, Promise<Pictures>>();

/** Once: every map of the app has the same ones. */
export const readImages = (images: Images) => {
  const reading = known.get(images) ?? Promise.all(Object.entries(images).map(read));
  known.set(images, reading);
  return reading;
};

const read = async ([name, address]: [string, unknown]) => {
  const picture = new Image();
  picture.src = String(address);
  await picture.decode();
  return [name, picture] as const;
};

export const addImages = (map: GlMap, pictures: Pictures) => {
  for (const [name, picture] of pictures) {
    map.addImage(name, picture, {pixelRatio: window.devicePixelRatio});
  }
};
