/**
 * Whether an operation failed because the disk is full. Browsers report this as
 * `QuotaExceededError`, but their SQLite reports it as "disk I/O error". On iOS, the library that
 * unzips archives only says that it "failed to write extracted file".
 */
export const isDiskFull = (error: unknown) => {
  const {name, message} = error as Error;
  return name === 'QuotaExceededError' || FULL.test(message);
};

const FULL = /ENOSPC|no space left|disk is full|disk I\/O error|failed to write extracted file/i;
