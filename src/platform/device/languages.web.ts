/** Not `expo-localization`: in browsers it also reads number formats, which slows the start. */
const languages = () => navigator.languages.map((tag) => new Intl.Locale(tag));

export const country = () => languages()[0]?.region;

export const bestLanguage = <Code extends string>(candidates: readonly Code[]) =>
  languages()
    .map(({language}) => candidates.find((candidate) => candidate === language))
    .find((match) => match !== undefined);
