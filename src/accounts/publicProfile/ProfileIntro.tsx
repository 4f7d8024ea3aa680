import {View} from 'react-native';
import {Avatar} from '@/ui/cards/Avatar';
import {Text} from '@/ui/designSystem/Text';
import {Heading} from '@/ui/text/Heading';
import {getAvatarUrl} from '../data/getAvatarUrl';
import {usePublicProfile} from './usePublicProfile';

export function ProfileIntro({username}: {username?: string}) {
  const {data} = usePublicProfile(username);
  const {profilePicture, aboutMe} = data?.personalData ?? {};
  return (
    <View className="items-center gap-3">
      <Avatar
        variant="letter"
        size="lg"
        imageSrc={getAvatarUrl(profilePicture)}
        label={data?.username || undefined}
      />
      <Heading size="h3" numberOfLines={1} className="text-center font-semibold">
        @{data?.username || 'username'}
      </Heading>
      {!!aboutMe && (
        <Text color="secondary" className="text-center">
          {aboutMe}
        </Text>
      )}
    </View>
  );
}
