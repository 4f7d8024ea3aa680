import {setUpClients} from '@/api/clients';
import {imitatePhoneSystem} from '@/platform/shell';
import {startAttribution} from '@/services/attribution';
import {chooseAppIcon} from './chooseAppIcon';
import {startCrashReporter} from './startCrashReporter';

/** Runs once while the app loads, before anything is visible. Nothing waits for it. */
export function startUp() {
  startCrashReporter();
  setUpClients();
  imitatePhoneSystem();
  startAttribution();
  void chooseAppIcon();
}
