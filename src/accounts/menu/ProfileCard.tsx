import {useWindowDimensions, View} from 'react-native';
import {useNavigate} from '@/core/navigation/useNavigate';
import {SCREENS} from '@/core/screens';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {Heading} from '@/ui/text/Heading';
import {getAvatarAddress} from '../data/getAvatarAddress';
import {useProfile} from '../useProfile';
import {ProfileCardButton} from './ProfileCardButton';

/** Leads to the own profile, or to an account. */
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
      avatarImage={getAvatarAddress(profile?.personalData.profilePicture)}
      avatarLabel={profile?.username}
      onItemPress={useNavigate(SCREENS.profile)}
    >
      <Heading size="h4" numberOfLines={1} className="font-semibold">
        {/* Without a network the name may be unknown; the way to the page still has to be seen. */}
        {profile?.username || formatMessage('app.main-menu.profile')}
      </Heading>
    </ProfileCardButton>
  );
}

function SignIn() {
  const {formatMessage} = useIntl();
  // On the narrowest phones, and in large letters, French and Spanish need more room than there is.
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
