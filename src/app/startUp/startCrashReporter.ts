import {Environment, get} from '@/core/configRegistry';
import {log, onLog} from '@/core/log';
import {externalServices} from '@/platform/externalServices';

/** Reports one error in five, only from production builds and without personal data. */
export function startCrashReporter() {
  const environment = get('ENVIRONMENT');
  log.info({env: environment});
  if (environment !== Environment.PRODUCTION) return;
  const {crashes} = externalServices;
  crashes.start({
    dsn: get('CRASH_REPORTER_DSN') ?? '',
    environment,
    sampleRate: 0.2,
    hasTracing: false,
    hasReplays: false,
    hasPersonalData: false,
  });
  onLog(crashes.log);
}
