import type {PickedItem} from '../searchPageParams';

/** A site or a place that can be picked. From the phone it comes with fewer fields. */
export type SearchedItem = PickedItem & {
  subtitle?: string;
  /** The names of a place in other languages. */
  altNames?: readonly string[];
  city?: string;
  countryCode?: string;
};

/** Everything else is a place. */
export const isSite = (item: SearchedItem) => 'sitecode' in item;
