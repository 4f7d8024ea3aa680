import {View} from 'react-native';
import {useNavigate} from '@/core/navigation/useNavigate';
import type {ReviewResponse} from '@/api/apiV2/types.gen';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Avatar} from '@/ui/cards/Avatar';
import {Text} from '@/ui/designSystem/Text';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {formatReviewDate} from './formatReviewDate';

type Props = {review: ReviewResponse; disableProfileLink: boolean};

/** The author of a review, and its date. A press opens the author's profile. */
export function ReviewAuthor({review: {user, created}, disableProfileLink}: Props) {
  const intl = useIntl();
  const isOnline = useNetworkInfo().mode === NetworkMode.ONLINE;
  const username = user.displayName;
  const openProfile = useNavigate(SCREENS.publicProfile, {username}, [username]);
  return (
    <Touchable
      className="flex-row items-center gap-3"
      disabled={!isOnline || disableProfileLink}
      onPress={openProfile}
    >
      {isOnline && <Avatar imageSrc={getResizeImage(user.profilePhoto?.url, 50) ?? undefined} />}
      <View className="shrink">
        <Text weight="semibold" numberOfLines={2}>
          {username}
        </Text>
        <Text size="sm" color="secondary">
          {formatReviewDate(created, intl)}
        </Text>
      </View>
    </Touchable>
  );
}
