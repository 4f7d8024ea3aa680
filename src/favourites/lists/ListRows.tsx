import {useState, type ReactElement} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useUserId} from '@/core/useAuth';
import {useFavorites, type FavoriteList} from '@/locations/useFavorites';
import {RetryNotice} from '@/ui/RetryNotice';

type Props = {children: (list: FavoriteList) => ReactElement};

/** All lists of the traveller, each drawn by `children`, or what keeps them away. */
export function ListRows({children}: Props) {
  const {favorites, error, revalidateFavorites} = useFavorites();
  const {isConnected} = useNetworkInfo();
  const lists = useKnownLists(favorites);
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

/** After each change all lists are fetched anew: the last ones stay until the answer, but only for their owner. */
function useKnownLists(favorites?: FavoriteList[]) {
  const userId = useUserId();
  const [last, setLast] = useState({favorites, userId});
  if (favorites && favorites !== last.favorites) setLast({favorites, userId});
  return favorites ?? (last.userId === userId ? last.favorites : undefined);
}
