import {isProductionBuild} from '@/core/configRegistry';
import {log} from '@/core/log';
import {outside} from '@/platform/outside';

/** Only production builds tell which campaign brought their travellers, and only with an app id to tell it under. */
export function startAttribution() {
  const androidId = process.env.EXPO_PUBLIC_KOCHAVA_ANDROID_APP_GUID;
  const iosId = process.env.EXPO_PUBLIC_KOCHAVA_IOS_APP_GUID;
  if (!isProductionBuild() || !(androidId || iosId)) return;
  outside.attribution
    .start({androidId, iosId})
    .catch((error: unknown) => log.error('attribution', error));
}
