import {useWindowDimensions, View} from 'react-native';
import {useNavigate} from '@/core/navigation/useNavigate';
import {SCREENS} from '@/core/screens';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {Heading} from '@/ui/text/Heading';
import {getAvatarUrl} from '../data/getAvatarUrl';
import {useProfile} from '../useProfile';
import {ProfileCardButton} from './ProfileCardButton';

/** Opens the traveller's own profile, or the sign-in prompt. */
export const ProfileCard = () => (
  <View className="mx-4 rounded-[20px] bg-white tr-shadow">
    {useIsLoggedIn() ? <OwnProfile /> : <SignIn />}
  </View>
);

function OwnProfile() {
  const {formatMessage} = useIntl();
  const {profile} = useProfile();
  return (
    <ProfileCardButton
      avatarImage={getAvatarUrl(profile?.personalData.profilePicture)}
      avatarLabel={profile?.username}
      onItemPress={useNavigate(SCREENS.profile)}
    >
      <Heading size="h4" numberOfLines={1} className="font-semibold">
        {/* Offline, the username may be unknown, but the button needs a text. */}
        {profile?.username || formatMessage('app.main-menu.profile')}
      </Heading>
    </ProfileCardButton>
  );
}

function SignIn() {
  const {formatMessage} = useIntl();
  // On narrow phones or in a large font, the French and Spanish texts don't fit otherwise.
  const {width, fontScale} = useWindowDimensions();
  const isNarrow = width / fontScale < 360;
  return (
    <ProfileCardButton onItemPress={useNavigate(SCREENS.onboarding)}>
      <Heading size={isNarrow ? 'h4' : 'h2'} numberOfLines={1} className="font-semibold">
        {formatMessage('auth.login.screenTitle')}
      </Heading>
    </ProfileCardButton>
  );
}
