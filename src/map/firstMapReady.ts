let resolveFirstMap = () => {};

/** Resolves when the first map is ready. Less urgent work waits for it. */
export const firstMapReady = new Promise<void>((resolve) => (resolveFirstMap = resolve));
export const markFirstMapReady = () => resolveFirstMap();
