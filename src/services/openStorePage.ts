import {get} from '@/core/configRegistry';
import {log} from '@/core/log';
import {IS_IOS} from '@/core/platformFlags';
import {device} from '@/platform/device';
import {links} from '@/platform/links';

/** Opens the app's page in the phone's store. A failure is only logged. */
export const openStorePage = () => {
  links.openUrl(getStoreUrl()).catch((error: unknown) => log.error('An error occurred', error));
};

/** Without the id, which Apple assigns at publication, the link opens the store's start page. */
const getStoreUrl = () => {
  const appleId = get('APP_STORE_ID');
  if (IS_IOS) return `https://apps.apple.com/${appleId ? `app/id${appleId}` : ''}`;
  return `https://play.google.com/store/apps/details?id=${device.applicationId()}`;
};
