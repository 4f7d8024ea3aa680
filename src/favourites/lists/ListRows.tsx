import {useState, type ReactElement} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useUserId} from '@/core/useAuth';
import {useFavorites, type FavoriteList} from '@/locations/favourites/useFavorites';
import {RetryNotice} from '@/ui/RetryNotice';

type Props = {children: (list: FavoriteList) => ReactElement};

/** All lists of the traveller, rendered by `children`, or the loading or error state. */
export function ListRows({children}: Props) {
  const {favorites, error, revalidateFavorites} = useFavorites();
  const {isConnected} = useNetworkInfo();
  const lists = useListsOrPrevious(favorites);
  if (lists && !error) return lists.map(children);
  return (
    <View className="h-60 justify-center">
      {error || isConnected === false ? (
        <RetryNotice onRetry={revalidateFavorites} />
      ) : (
        <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
      )}
    </View>
  );
}

/** Each change refetches all lists. Until the response, the same user keeps seeing the old ones. */
function useListsOrPrevious(favorites?: FavoriteList[]) {
  const userId = useUserId();
  const [previous, setPrevious] = useState({favorites, userId});
  if (favorites && favorites !== previous.favorites) setPrevious({favorites, userId});
  return favorites ?? (previous.userId === userId ? previous.favorites : undefined);
}
