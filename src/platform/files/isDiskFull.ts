/** Whether something failed for want of room. Browsers have a name for it, but their database takes it for a broken disk. */
export const isDiskFull = (error: unknown) => {
  const {name, message} = error as Error;
  return name === 'QuotaExceededError' || FULL.test(message);
};

const FULL = /ENOSPC|no space left|disk is full|disk I\/O error/i;
