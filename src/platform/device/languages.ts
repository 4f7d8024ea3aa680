import {getLocales} from 'expo-localization';

export const country = () => getLocales()[0]?.regionCode ?? undefined;

/** Follows the order of the languages in the phone's settings, not the order of `candidates`. */
export const bestLanguage = <Code extends string>(candidates: readonly Code[]) =>
  getLocales()
    .map(({languageCode}) => candidates.find((candidate) => candidate === languageCode))
    .find((match) => match !== undefined);
