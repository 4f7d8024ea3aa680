import {Environment} from '@/core/configRegistry';
import {log, onLog} from '@/core/log';
import {externalServices} from '@/platform/externalServices';

/** Reports one error in five, only from production builds and without personal data. */
export function startCrashReporter() {
  const environment = process.env.EXPO_PUBLIC_ENVIRONMENT;
  log.info({env: environment});
  if (environment !== Environment.PRODUCTION) return;
  const {crashes} = externalServices;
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
