import {openCamera, openPicker, type Image} from 'react-native-image-crop-picker';
import {PermissionDeniedError} from './PermissionDeniedError';
import type {Crop, Photo, PhotoOptions, Photos} from './types';

export const photos: Photos = {
  take: (options) => openOnce(() => openCamera(settings(options))),
  pick: (options) => openOnce(() => openPicker({...settings(options), multiple: false})),
};

const settings = ({crop, base64 = false}: PhotoOptions = {}) => ({
  mediaType: 'photo' as const,
  includeBase64: base64,
  ...(crop && toCropping(crop)),
});
const toCropping = ({done, cancel, ...size}: Crop) => ({
  ...size,
  cropping: true,
  cropperChooseText: done,
  cropperCancelText: cancel,
});

/** A second press within this time would open the picker twice. */
const DOUBLE_PRESS_MS = 2000;

/**
 * The time and not only a flag, because on iOS the promise never settles if the traveller takes a
 * photo and then cancels the crop.
 */
let openedAt = -Infinity;

async function openOnce(open: () => Promise<Image>): Promise<Photo | undefined> {
  if (Date.now() - openedAt < DOUBLE_PRESS_MS) return undefined;
  openedAt = Date.now();
  try {
    const {path, width, height, mime, size, data} = await open();
    return {uri: toUri(path), width, height, mime, size, base64: data ?? undefined};
  } catch (error) {
    const {code} = error as {code?: string};
    if (code === 'E_PICKER_CANCELLED') return undefined;
    if (code === 'E_NO_CAMERA_PERMISSION') throw new PermissionDeniedError('camera');
    if (code === 'E_NO_LIBRARY_PERMISSION') throw new PermissionDeniedError('photos');
    throw error;
  } finally {
    openedAt = -Infinity;
  }
}

// Android returns a "file://" URL, iOS a plain path.
const toUri = (path: string) => (path.startsWith('/') ? `file://${path}` : path);
