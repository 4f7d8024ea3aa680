import {Pressable, View} from 'react-native';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {Avatar} from '@/ui/cards/Avatar';
import {Text} from '@/ui/designSystem/Text';
import {FavoritesListDetailIntro} from '../list/FavoritesListDetailIntro';
import {SharedInfoSkeleton} from './SharedInfoSkeleton';
import type {SharedFavoriteList} from './useSharedFavoriteList';

type Props = {
  favoriteList?: SharedFavoriteList | null;
  /** The owner of the list gets no button to copy it. */
  loggedInUsername: string;
  isLoading: boolean;
  onSave: () => void;
  onUserClick: () => void;
};

/** The name and description of a shared list, its owner, and the button to copy it. */
export function SharedFavoriteDetailInfo({
  favoriteList,
  loggedInUsername,
  isLoading,
  onSave,
  onUserClick,
}: Props) {
  const {formatMessage} = useIntl();
  const isOffline = useIsOffline();
  if (isLoading || !favoriteList) return <SharedInfoSkeleton />;
  const {name, siteCodes, description, sharedBy} = favoriteList;
  return (
    <View className="gap-4 bg-white px-4 pt-3 pb-5 tr-shadow-xs">
      <FavoritesListDetailIntro
        listName={name}
        locationsCount={siteCodes.length}
        description={description}
      />
      <Pressable
        role="button"
        disabled={isOffline}
        className="flex-row items-center gap-3 active:opacity-60"
        onPress={onUserClick}
      >
        <Avatar
          size="md"
          imageSrc={sharedBy.profilePicture?.url && `${sharedBy.profilePicture.url}?width=517`}
        />
        <Text className="shrink">
          {formatMessage('favorites.shared.shared-by', {username: sharedBy.displayName})}
        </Text>
      </Pressable>
      {sharedBy.displayName !== loggedInUsername && (
        <TRButton
          variant="CTARounded"
          size="compact"
          iconLeading="save"
          iconSize={18}
          title={formatMessage('favorites.shared.save-button')}
          onPress={onSave}
        />
      )}
    </View>
  );
}
