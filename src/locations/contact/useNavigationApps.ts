import {useEffect, useState} from 'react';
import {log} from '@/core/log';
import {IS_ANDROID} from '@/core/platformFlags';
import {links} from '@/platform/links';
import {appleMaps, navigationApps, androidAppChooser, type NavigationApp} from './navigationApps';

export type NavigationOptions = {
  showModal: boolean;
  setShowModal: (isShown: boolean) => void;
  /** Where to go. */
  coordinateInfo?: {latitude: number; longitude: number};
};

/** Finds the installed navigation apps. If there is nothing to choose here, one opens at once. */
export function useNavigationApps({showModal, setShowModal, coordinateInfo}: NavigationOptions) {
  const [apps, setApps] = useState<readonly NavigationApp[]>();

  const open = async ({name, toUrl}: NavigationApp) => {
    if (!coordinateInfo) return;
    try {
      await links.openUrl(toUrl(coordinateInfo.latitude, coordinateInfo.longitude));
      setShowModal(false);
    } catch (error) {
      log.warn('couldnt open url :((', name, error);
    }
  };

  useEffect(() => {
    if (!showModal || !coordinateInfo) return undefined;
    let isOutdated = false;
    const findOrOpenApp = async () => {
      // `IS_ANDROID` can be true in browsers, too, but they can't open `geo:` URLs.
      if (IS_ANDROID && (await canOpen(androidAppChooser))) {
        setShowModal(false);
        await open(androidAppChooser);
        return;
      }
      const found = await findNavigationApps();
      if (isOutdated) return;
      if (found.length === 1 && found[0] === appleMaps) await open(appleMaps);
      setApps(found);
    };
    void findOrOpenApp();
    return () => {
      isOutdated = true;
    };
    // oxlint-disable-next-line react/exhaustive-deps -- apps may be installed later, so look for them each time the modal opens
  }, [showModal]);

  return {apps, open};
}

async function findNavigationApps() {
  const isInstalled = await Promise.all(navigationApps.map(canOpen));
  return navigationApps.filter((_, index) => isInstalled[index]);
}

const canOpen = async ({name, toUrl}: NavigationApp) => {
  try {
    return await links.canOpenUrl(toUrl(0.25, 0.25));
  } catch (error) {
    log.warn('Could not check whether this app is installed:', name, error);
    return false;
  }
};
