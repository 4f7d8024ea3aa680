import type {Address} from '@/api/apiV1/types.gen';

/** Street above place; each line is there even if nothing of it is known. */
export const formatAddress = ({street, houseNumber, zipCode, city, country}: Address = {}) =>
  [join(' ', street, houseNumber), join(', ', zipCode, city, country)].join('\n');

const join = (separator: string, ...parts: (string | undefined)[]) =>
  parts.filter(Boolean).join(separator);
