import {getLocales} from 'expo-localization';

export const country = () => getLocales()[0]?.regionCode ?? undefined;

/** The phone's own order decides: its second language wins over a candidate that it doesn't speak. */
export const bestLanguage = <Code extends string>(candidates: readonly Code[]) =>
  getLocales()
    .map(({languageCode}) => candidates.find((candidate) => candidate === languageCode))
    .find((match) => match !== undefined);
