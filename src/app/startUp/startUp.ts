import {setUpClients} from '@/api/clients';
import {playPhoneSystem} from '@/platform/shell';
import {startAttribution} from '@/services/attribution';
import {chooseAppIcon} from './chooseAppIcon';
import {startCrashReporter} from './startCrashReporter';

/** What happens once while the app loads, before anything shows. Nothing waits for it. */
export function startUp() {
  startCrashReporter();
  setUpClients();
  playPhoneSystem();
  startAttribution();
  void chooseAppIcon();
}
