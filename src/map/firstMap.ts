let tell = () => {};

/** Settled once a map has been seen. What is no part of the first picture can wait for it. */
export const firstMap = new Promise<void>((resolve) => (tell = resolve));
export const markFirstMap = () => tell();
