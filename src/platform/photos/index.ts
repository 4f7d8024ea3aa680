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

/** Without it, two quick presses would open the picker twice. */
let isOpen = false;

async function openOnce(open: () => Promise<Image>): Promise<Photo | undefined> {
  if (isOpen) return undefined;
  isOpen = true;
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
    isOpen = false;
  }
}

// Android returns a "file://" URL, iOS a plain path.
const toUri = (path: string) => (path.startsWith('/') ? `file://${path}` : path);
