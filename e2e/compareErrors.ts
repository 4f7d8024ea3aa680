import assert from 'node:assert/strict';

export interface ErrorLog {
  errors: string[];
  expectedErrors: RegExp[];
}

export const findUnexpectedErrors = ({errors, expectedErrors}: ErrorLog) => {
  const known = [...expectedErrors, FIRST_START_ERROR, ORDINARY_LINK_ERROR];
  return errors.filter((error) => !known.some((pattern) => pattern.test(error)));
};

/** Fails if the app has logged other errors than the expected ones, or lacks one of these. */
export const compareErrors = (log: ErrorLog) => {
  const unexpected = findUnexpectedErrors(log);
  const missing = log.expectedErrors.filter(
    (pattern) => !log.errors.some((error) => pattern.test(error)),
  );
  assert.ok(!unexpected.length, `Unexpected errors in the log:\n${unexpected.join('\n')}`);
  assert.ok(!missing.length, `Missing errors in the log: ${missing.join(', ')}`);
};

const FIRST_START_ERROR = /Nothing is stored under "configs"/;
/** Logged unless a link from an e-mail opened the app. */
const ORDINARY_LINK_ERROR = /No link_id parameter found/;
