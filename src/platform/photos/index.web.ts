import type {Photo, PhotoOptions, Photos} from './types';

export const photos: Photos = {
  // With `capture`, browsers on phones open the camera. Others show their file dialog.
  take: (options) => choose({capture: 'environment'}, options),
  pick: (options) => choose({}, options),
};

async function choose(
  attributes: {capture?: string},
  options?: PhotoOptions,
): Promise<Photo | undefined> {
  const file = await chooseFile(attributes);
  return file && read(file, options);
}

const chooseFile = (attributes: {capture?: string}) =>
  new Promise<File | undefined>((resolve) => {
    const input = Object.assign(document.createElement('input'), {
      type: 'file',
      accept: 'image/*',
      ...attributes,
    });
    input.addEventListener('change', () => resolve(input.files?.[0]));
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  });

/** Rejects if the browser can't read the file as a picture. */
async function read(file: File, {crop, base64 = false}: PhotoOptions = {}): Promise<Photo> {
  const picture = await createImageBitmap(file);
  const {width, height} = crop ?? picture;
  const content = crop ? await cropCentre(picture, crop) : file;
  picture.close();
  const uri = await toDataUrl(content);
  return {
    uri,
    width,
    height,
    mime: content.type,
    size: content.size,
    base64: base64 ? uri.slice(uri.indexOf(',') + 1) : undefined,
  };
}

/** Crops the picture around its centre and scales it to this size. */
function cropCentre(picture: ImageBitmap, {width, height}: {width: number; height: number}) {
  const scale = Math.max(width / picture.width, height / picture.height);
  const drawn = {width: picture.width * scale, height: picture.height * scale};
  const canvas = new OffscreenCanvas(width, height);
  canvas
    .getContext('2d')!
    .drawImage(
      picture,
      (width - drawn.width) / 2,
      (height - drawn.height) / 2,
      drawn.width,
      drawn.height,
    );
  return canvas.convertToBlob({type: 'image/jpeg', quality: 0.9});
}

const toDataUrl = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
