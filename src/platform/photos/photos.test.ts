import {openCamera, openPicker} from 'react-native-image-crop-picker';
import type {Photos} from './types';

jest.mock('react-native-image-crop-picker', () => ({openCamera: jest.fn(), openPicker: jest.fn()}));
const {photos} = jest.requireActual<{photos: Photos}>('.');

const image = {width: 300, height: 400, mime: 'image/jpeg', size: 9, data: 'abc'};

it.each([
  ['/tmp/a.jpg', 'file:///tmp/a.jpg'],
  ['file:///tmp/a.jpg', 'file:///tmp/a.jpg'],
])('returns a "file://" URL for %s', async (path, uri) => {
  jest.mocked(openCamera).mockResolvedValueOnce({...image, path} as never);
  const crop = {width: 300, height: 400};
  const buttons = {done: 'Klaar', cancel: 'Annuleren'};
  expect(await photos.take({crop: {...crop, ...buttons}, base64: true})).toMatchObject({
    uri,
    base64: 'abc',
  });
  expect(openCamera).toHaveBeenCalledWith(
    expect.objectContaining({
      ...crop,
      cropping: true,
      cropperChooseText: 'Klaar',
      cropperCancelText: 'Annuleren',
      includeBase64: true,
    }),
  );
});

it('resolves with undefined if the traveller cancels, and rejects after an error', async () => {
  jest.mocked(openPicker).mockRejectedValueOnce({code: 'E_PICKER_CANCELLED'});
  expect(await photos.pick()).toBeUndefined();
  jest.mocked(openPicker).mockRejectedValueOnce({code: 'E_NO_LIBRARY_PERMISSION'});
  await expect(photos.pick()).rejects.toMatchObject({to: 'photos'});
  jest.mocked(openPicker).mockRejectedValueOnce({code: 'E_CANNOT_SAVE_IMAGE'});
  await expect(photos.pick()).rejects.toEqual({code: 'E_CANNOT_SAVE_IMAGE'});
});

it('opens the picker only once after two quick presses', async () => {
  jest
    .mocked(openPicker)
    .mockClear()
    .mockResolvedValue({...image, path: '/tmp/a.jpg'} as never);
  const [first, second] = await Promise.all([photos.pick(), photos.pick()]);
  expect([first?.uri, second]).toEqual(['file:///tmp/a.jpg', undefined]);
  expect(openPicker).toHaveBeenCalledTimes(1);
});

it('opens the picker after a cancelled crop, whose promise never settles on iOS', async () => {
  jest.mocked(openCamera).mockReturnValueOnce(new Promise(() => {}));
  void photos.take();
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000);
  jest.mocked(openPicker).mockResolvedValueOnce({...image, path: '/tmp/a.jpg'} as never);
  expect(await photos.pick()).toMatchObject({uri: 'file:///tmp/a.jpg'});
});
