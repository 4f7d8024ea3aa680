import {ScrollView, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import failed from '@/assets/images/illustrations/failed.png';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useReturnToModal} from '@/core/navigation/useReturnToModal';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {Image} from '@/ui/designSystem/Image';
import {RetryNotice} from '@/ui/RetryNotice';
import {StatusCard} from '@/ui/StatusCard';
import {ProfileIntro} from './publicProfile/ProfileIntro';
import {PublicProfile} from './publicProfile/PublicProfile';
import {PublicProfileCardSkeleton} from './publicProfile/PublicProfileCardSkeleton';
import {usePublicProfile} from './publicProfile/usePublicProfile';

declare module '@/core/screens' {
  interface RouteParams {
    publicProfileScreen: {username?: string};
  }
}

/** The profile of any user, such as the author of a review or a journey. */
export function PublicProfileScreen() {
  useReturnToModal();
  const {bottom} = useSafeAreaInsets();
  const username = useNavigationParam<string>('username');
  const {error, isLoading, retry} = usePublicProfile(username);
  if (error && !isLoading) {
    return (
      <View className="flex-1 bg-ui-surface-container">
        <RetryNotice onRetry={retry} />
      </View>
    );
  }
  return (
    <ScrollView
      className="flex-1 bg-ui-surface-container"
      contentContainerClassName="px-4 pt-4"
      contentContainerStyle={{paddingBottom: bottom + 16}}
    >
      <Content username={username} />
    </ScrollView>
  );
}

function Content({username}: {username?: string}) {
  const {formatMessage} = useIntl();
  const {data, isLoading} = usePublicProfile(username);
  if (isLoading) return <PublicProfileCardSkeleton />;
  if (data === null) return <NotFound />;
  return (
    <View className="gap-6 rounded-[20px] bg-white px-4 py-6">
      <ProfileIntro username={username} />
      {data?.personalData?.isPrivate ? (
        <Text className="text-center italic">
          {formatMessage('profile.personalData.privateProfileMessage')}
        </Text>
      ) : (
        <PublicProfile username={username} />
      )}
    </View>
  );
}

function NotFound() {
  const width = useWindowDimensions().width * 0.6;
  return (
    <View className="items-center gap-6">
      <StatusCard
        type="error"
        title="profile.notFound"
        addTopPadding={false}
        style={{alignSelf: 'stretch'}}
      />
      <Image source={failed} width={width} height={width} style="bg-transparent" />
    </View>
  );
}
