import type {ReactNode} from 'react';
import {ScrollView, StatusBar} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_ANDROID} from '@/core/platformFlags';
import {useIsLoggedIn} from '@/core/useAuth';
import {testProperties} from '@/ui/testProperties';
import {AccountDelete} from './menu/AccountDelete';
import {AccountMenu} from './menu/AccountMenu';
import {AppVersion} from './menu/AppVersion';
import {LogOut, type ConfirmLogout} from './menu/LogOut';
import {ProfileCard} from './menu/ProfileCard';

type Props = {confirmLogout?: ConfirmLogout; children?: ReactNode};

/** The account tab. `app/` adds `children` at its end. */
export function RootAccountScreen({confirmLogout, children}: Props) {
  const {top} = useSafeAreaInsets();
  const isLoggedIn = useIsLoggedIn();
  return (
    <ScrollView
      className="flex-1 bg-white"
      contentContainerClassName="gap-4 pb-6"
      contentContainerStyle={{paddingTop: top + (IS_ANDROID ? 16 : 8)}}
      {...testProperties('AccountOverviewScreen', true)}
    >
      <StatusBar barStyle="dark-content" />
      <ProfileCard />
      <AccountMenu />
      <AppVersion />
      {isLoggedIn && <LogOut confirm={confirmLogout} />}
      {isLoggedIn && <AccountDelete />}
      {children}
    </ScrollView>
  );
}
