import {Environment} from '@/core/configRegistry';
import {log, onLog} from '@/core/log';
import {outside} from '@/platform/outside';

/** One error in five is reported, only by production builds, and without telling whose it is. */
export function startCrashReporter() {
  const environment = process.env.EXPO_PUBLIC_ENVIRONMENT;
  log.info({env: environment});
  if (environment !== Environment.PRODUCTION) return;
  const {crashes} = outside;
  crashes.start({
    dsn: process.env.EXPO_PUBLIC_CRASH_REPORTER_DSN ?? '',
    environment,
    sampleRate: 0.2,
    hasTracing: false,
    hasReplays: false,
    hasPersonalData: false,
  });
  onLog(crashes.log);
}
