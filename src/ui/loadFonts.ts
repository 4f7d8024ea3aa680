/** Phones have the fonts built in, through `expo-font` in `app.json`. */
export const loadFonts = (): Promise<void> => Promise.resolve();
