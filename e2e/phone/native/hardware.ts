import {createHash, getRandomValues, randomUUID} from 'node:crypto';
import {writeFileSync} from 'node:fs';
import {Emitter, NativeError} from '../bridge';
import type {Device} from '../device';

/** Camera, position, accounts and other functions of the phone. */
export const createHardware = (
  device: Device,
  sendModuleEvent: (module: string, event: string, body: object) => void,
) => {
  const {os, externalActions, disk} = device;
  const [languageCode, regionCode] = device.language.split('-');
  const readPosition = () => {
    if (!device.allowsPosition) throw new NativeError('ERR_LOCATION_UNAUTHORIZED');
    return {coords: {longitude: device.position[0], latitude: device.position[1]}};
  };
  const readPositionPermission = async () => ({
    granted: device.allowsPosition,
    canAskAgain: device.allowsPosition,
    ...(os === 'android' && {
      android: {accuracy: device.isPositionApproximate ? 'coarse' : 'fine'},
    }),
  });

  const takePhoto = ({width = 4032, height = 3024, includeBase64}: PhotoOptions) => {
    const path = `${disk.folder}/photo.jpg`;
    writeFileSync(path, PIXEL);
    return {
      path: os === 'ios' ? path : `file://${path}`,
      width,
      height,
      mime: 'image/jpeg',
      size: PIXEL.length,
      data: includeBase64 ? PIXEL.toString('base64') : null,
    };
  };
  const cancel = new NativeError('E_PICKER_CANCELLED');
  const photos = {
    openCamera: async (options: PhotoOptions) => {
      if (!device.allowsPhotos) throw new NativeError('E_NO_CAMERA_PERMISSION');
      const isCancelled = options.cropping && device.cancelsCrop;
      // On iOS the library never settles this promise.
      if (isCancelled && os === 'ios') return new Promise(() => {});
      if (isCancelled) throw cancel;
      return takePhoto(options);
    },
    openPicker: async (options: PhotoOptions) => {
      // Android's photo picker needs no permission.
      if (!device.allowsPhotos && os === 'ios') throw new NativeError('E_NO_LIBRARY_PERMISSION');
      if (options.cropping && device.cancelsCrop) throw cancel;
      return takePhoto(options);
    },
  };
  const appleAccounts = {
    getCredentialStateAsync: async (user: string) =>
      user === device.appleUser ? AUTHORIZED : NOT_FOUND,
    /** Apple's dialog. The mock backend returns the result. */
    requestAsync: async ({nonce = ''}) => {
      const body = new URLSearchParams({email: device.account});
      const url = `http://phone/services/sign-in-providers/apple?nonce=${nonce}`;
      const response = await device.sendRequest(new Request(url, {method: 'POST', body}));
      const person = (await response.json()) as {user: string};
      device.appleUser = person.user;
      return {...person, authorizationCode: 'code of Apple'};
    },
  };

  return {
    modules: {RNCImageCropPicker: photos},
    expoModules: {
      ExponentConstants: {manifest: '{"scheme": "tarvio"}', executionEnvironment: 'standalone'},
      ExpoAlternateAppIcons: {
        getAppIconName: () => device.icon,
        // On Android the system ends the app when its icon changes.
        setAlternateAppIcon: async (name: string | null) =>
          void externalActions.push(`icon: ${name}`),
      },
      ExpoApplication: {nativeApplicationVersion: '1.0.0', applicationId: 'app.tarvio'},
      // On Android assets are packed in the app, and unpacked into the cache.
      ExpoAsset: {
        downloadAsync: async (url: string, hash: string, type: string) =>
          os === 'ios' ? url : `file://${disk.folder}/cache/ExponentAsset-${hash}.${type}`,
      },
      ExpoClipboard: {},
      ExpoCrypto: {
        getRandomValues: (bytes: Uint8Array) => void getRandomValues(bytes),
        randomUUID: () => randomUUID(),
        digestStringAsync: async (_: string, text: string) =>
          createHash('sha256').update(text).digest('hex'),
      },
      ExpoCryptoAES: {EncryptionKey: Emitter, SealedData: Emitter},
      ExpoImage: {Image: Emitter},
      ExpoInAppUpdates: {checkForUpdate: async () => ({updateAvailable: false})},
      ExpoIntentLauncher: {},
      ExpoKeepAwake: {
        activate: async (tag: string) => !!device.keepAwakeTags.add(tag),
        deactivate: async (tag: string) => device.keepAwakeTags.delete(tag),
      },
      ExpoLocalization: {getLocales: () => [{languageCode, regionCode}]},
      ExpoLocation: {
        getForegroundPermissionsAsync: readPositionPermission,
        requestForegroundPermissionsAsync: readPositionPermission,
        hasServicesEnabledAsync: async () => true,
        getCurrentPositionAsync: async () => readPosition(),
        watchPositionImplAsync: async (watchId: number) =>
          void setImmediate(() =>
            sendModuleEvent('ExpoLocation', 'Expo.locationChanged', {
              watchId,
              location: readPosition(),
            }),
          ),
        removeWatchAsync: async () => {},
      },
      ExpoSplashScreen: {
        preventAutoHideAsync: async () => {},
        setOptions: () => {},
        hide: () => {},
      },
      ExpoStoreReview: {},
      ExpoTrackingTransparency: {
        getPermissionsAsync: async () => ({status: device.tracking}),
        // The user chooses "Ask App Not to Track".
        requestPermissionsAsync: async () => ({status: (device.tracking = 'denied')}),
      },
      ExpoVideo: {VideoPlayer: Emitter},
      ExpoWebBrowser: {
        getCustomTabsSupportingBrowsersAsync: async () => ({browserPackages: ['browser']}),
        openBrowserAsync: async (url: string) => void externalActions.push(url),
      },
      ...(os === 'ios' && {ExpoAppleAuthentication: appleAccounts}),
    },
  };
};

type PhotoOptions = {
  width?: number;
  height?: number;
  cropping?: boolean;
  includeBase64?: boolean;
};
/** Values of Apple's credential state. */
const [AUTHORIZED, NOT_FOUND] = [1, 2];
/** A JPEG of one pixel. */
const PIXEL = Buffer.from(
  '/9j/4AAQSkZJRgABAQEASABIAAD/2wBDAP//////////////////////////////////////////////////////////////////////////////////////wgALCAABAAEBAREA/8QAFBABAAAAAAAAAAAAAAAAAAAAAP/aAAgBAQABPxA=',
  'base64',
);
