import {useIntl} from '@/i18n/IntlProvider';
import type {FavoriteList} from '@/locations/useFavorites';

export const ListType = {
  /** Everybody has this one. It can't be changed, and is called the same in each language. */
  MY_FAVORITE: 'my_favorites',
} as const;

export const isDefaultList = ({type}: Pick<FavoriteList, 'type'>) => type === ListType.MY_FAVORITE;

/** Gives the name that travellers know a list by. */
export function useListTitle() {
  const {formatMessage} = useIntl();
  return (list: Pick<FavoriteList, 'type' | 'name'>) =>
    isDefaultList(list) ? formatMessage('favorites.list.my-favorites') : list.name;
}
