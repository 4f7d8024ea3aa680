import {useIsLoggedIn} from '@/core/useAuth';

/** The `userStatus` of the booking events in analytics. */
export const useUserStatus = () => (useIsLoggedIn() ? 'Registered' : 'Anonymous');
