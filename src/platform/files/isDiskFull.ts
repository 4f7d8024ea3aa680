/** Whether something failed for want of room. Browsers have a name for it; phones and the database only say so. */
export const isDiskFull = (error: unknown) => {
  const {name, message} = error as Error;
  return name === 'QuotaExceededError' || /ENOSPC|no space left|disk is full/i.test(message);
};
