import type {ReactElement} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useFavorites, type FavoriteList} from '@/locations/favourites/useFavorites';
import {RetryNotice} from '@/ui/RetryNotice';

type Props = {children: (list: FavoriteList) => ReactElement};

/** All lists of the traveller, rendered by `children`, or the loading or error state. */
export function ListRows({children}: Props) {
  const {favorites, error, revalidateFavorites} = useFavorites();
  const {isConnected} = useNetworkInfo();
  if (favorites) return favorites.map(children);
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
