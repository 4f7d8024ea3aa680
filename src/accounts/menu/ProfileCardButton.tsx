import type {ReactNode} from 'react';
import {View} from 'react-native';
import {useIsTokenLoading} from '@/core/useIsTokenLoading';
import {Avatar} from '@/ui/cards/Avatar';
import {Touchable} from '@/ui/buttons/Touchable';
import {Skeleton} from '@/ui/designSystem/Skeleton';
import {testProperties} from '@/ui/testProperties';
import {useProfile} from '../useProfile';
import {Chevron} from './Chevron';

type Props = {
  /** Stands beside the avatar. */
  children: ReactNode;
  avatarImage?: string;
  /** Without a picture the avatar shows its first letter. */
  avatarLabel?: string;
  onItemPress: () => void;
};

export function ProfileCardButton({children, avatarImage, avatarLabel, onItemPress}: Props) {
  const {profile, isLoading} = useProfile();
  // Until the token is there, a traveller with an account would look signed out.
  const isSigningIn = useIsTokenLoading();
  if (isSigningIn || (isLoading && !profile)) return <ProfileCardButtonSkeleton />;
  return (
    <Touchable className={row} onPress={onItemPress} {...testProperties('ProfileCardButton')}>
      <Avatar size="lg" variant="letter" imageSrc={avatarImage} label={avatarLabel} />
      <View className="flex-1">{children}</View>
      <Chevron />
    </Touchable>
  );
}

const ProfileCardButtonSkeleton = () => (
  <View className={row}>
    <Skeleton className="size-16 rounded-full" />
    <View className="flex-1">
      <Skeleton className="h-6 w-1/2" />
    </View>
    <Chevron />
  </View>
);

const row = 'flex-row items-center gap-4 p-4';
