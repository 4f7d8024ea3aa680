import {exec} from 'node:child_process';
import {installChromium} from './chromium';
import {generateClients} from './generate';

interface Check {
  name: string;
  command: string;
  /** Finds the number of tests in the output. Without it, the check counts as one test. */
  count?: Record<'passed' | 'failed', RegExp>;
  /** Printed if the check fails. */
  advice?: string;
}

const IMPORT_ADVICE = 'ARCHITECTURE.md explains the rules for imports under "Four rules".';

/** Checks that take seconds. */
const QUICK: Check[] = [
  {name: 'types on phones', command: 'tsc --noEmit'},
  {name: 'types in browsers', command: 'tsc --noEmit -p tsconfig.web.json'},
  {
    name: 'imports on phones',
    command: 'SIDE=native depcruise src backend e2e bench script',
    advice: IMPORT_ADVICE,
  },
  {
    name: 'imports in browsers',
    command: 'SIDE=web depcruise src backend e2e bench script',
    advice: IMPORT_ADVICE,
  },
  {name: 'lint', command: 'oxlint --type-aware'},
  {name: 'format', command: 'oxfmt --check', advice: 'Run "npm run format".'},
  {
    name: 'unused code',
    command: 'knip --production --no-gitignore',
    advice:
      'Delete what nothing uses. If it waits for its screen, begin its comment with @unused instead. ' +
      'Remove the tag as soon as something uses it.',
  },
];

/**
 * Checks that take minutes. Browser tests time out if pages become too slow, so there aren't more
 * workers than processors, and `nice` gives the other checks a lower priority.
 */
const THOROUGH: Check[] = [
  {
    name: 'browser tests',
    command: 'npm run --silent e2e',
    count: {passed: /^ℹ pass (\d+)$/m, failed: /^ℹ fail (\d+)$/m},
  },
  {
    name: 'unit and component tests',
    command: 'nice jest --maxWorkers=70%',
    count: {passed: /^Tests:.* (\d+) passed/m, failed: /^Tests:.* (\d+) failed/m},
  },
  {
    name: 'simulated phones',
    command: 'nice npm run --silent phones',
    count: {passed: /^ℹ pass (\d+)$/m, failed: /^ℹ fail (\d+)$/m},
  },
];

const totals = {passed: 0, failed: 0};
const failures: string[] = [];

const run = async ({name, command, count, advice}: Check) => {
  const start = Date.now();
  const {succeeded, output} = await execute(command);
  const found = (outcome: 'passed' | 'failed') => Number(count?.[outcome].exec(output)?.[1] ?? 0);
  const passed = count ? found('passed') : Number(succeeded);
  // Tests that didn't run at all are a failure too.
  const failed = found('failed') || Number(!succeeded || passed === 0);

  totals.passed += passed;
  totals.failed += failed;
  if (failed) failures.push(`\n──── ${name}: ${command}\n${advice ?? ''}\n${output.trim()}`);
  const seconds = String(Math.round((Date.now() - start) / 1000)).padStart(4);
  console.log(`${failed ? '✗' : '✓'}${seconds} s  ${name}${count ? `: ${passed}` : ''}`);
};

const execute = (command: string) =>
  new Promise<{succeeded: boolean; output: string}>((resolve) => {
    const PATH = `node_modules/.bin:${process.env.PATH}`;
    const env = {...process.env, PATH, FORCE_COLOR: '0', PARALLEL_CHECKS: '1'};
    const options = {env, maxBuffer: Infinity};
    exec(command, options, (error, stdout, stderr) =>
      resolve({succeeded: !error, output: stdout + stderr}),
    );
  });

const runAll = async () => {
  const isQuick = process.argv.includes('--quick');
  if (!isQuick) installChromium();
  await generateClients();
  await Promise.all(QUICK.map(run));
  if (!isQuick) await Promise.all(THOROUGH.map(run));
  failures.forEach((failure) => console.log(failure));
  console.log(`\n${totals.passed} passed, ${totals.failed} failed`);
  process.exitCode = totals.failed ? 1 : 0;
};

void runAll();
