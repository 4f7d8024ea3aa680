import type {Address} from '@/api/apiV1/types.gen';

/** Always two lines, the street and the town, even if one of them is empty. */
export const formatAddress = ({street, houseNumber, zipCode, city, country}: Address = {}) =>
  [join(' ', street, houseNumber), join(', ', zipCode, city, country)].join('\n');

const join = (separator: string, ...parts: (string | undefined)[]) =>
  parts.filter(Boolean).join(separator);
