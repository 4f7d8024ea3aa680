import {isProductionBuild} from '@/core/configRegistry';
import {log} from '@/core/log';
import {device} from '@/platform/device';
import {shell} from '@/platform/shell';

/** In the Netherlands, production builds have a different app icon. */
export async function chooseAppIcon() {
  const icon = isProductionBuild() && device.country() === 'NL' ? 'AlternativeIcon' : 'Default';
  try {
    if ((await shell.appIcon.get()) !== icon) await shell.appIcon.set(icon);
  } catch (error) {
    log.error('Failed to synchronize app icon', error);
  }
}
