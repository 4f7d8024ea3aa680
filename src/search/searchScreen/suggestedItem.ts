import type {PickedItem} from '../searchPageParams';

/** A row of the search screen: a site or a place. From the phone it comes with fewer fields. */
export type SuggestedItem = PickedItem & {
  subtitle?: string;
  /** The names of a place in other languages. */
  altNames?: readonly string[];
  city?: string;
  /** The region of a place. */
  state?: string;
  countryCode?: string;
};

/** Everything else is a place. */
export const isSite = (item: SuggestedItem) => 'sitecode' in item;
