let tell = () => {};

/** Resolves when the first map is ready. Less urgent work waits for it. */
export const firstMap = new Promise<void>((resolve) => (tell = resolve));
export const markFirstMap = () => tell();
