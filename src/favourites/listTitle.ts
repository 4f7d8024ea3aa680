import {useIntl} from '@/i18n/IntlProvider';
import type {FavoriteList} from '@/locations/favourites/useFavorites';

const ListType = {
  /** The default list of every traveller. It can't be changed, and its name is translated. */
  MY_FAVORITE: 'my_favorites',
} as const;

export const isDefaultList = ({type}: Pick<FavoriteList, 'type'>) => type === ListType.MY_FAVORITE;

/** Returns a function that gives the name to show for a list. */
export function useListTitle() {
  const {formatMessage} = useIntl();
  return (list: Pick<FavoriteList, 'type' | 'name'>) =>
    isDefaultList(list) ? formatMessage('favorites.list.my-favorites') : list.name;
}
