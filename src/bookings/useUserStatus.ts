import {useIsLoggedIn} from '@/core/useAuth';

/** Who books, as the reports on bookings tell it apart. */
export const useUserStatus = () => (useIsLoggedIn() ? 'Registered' : 'Anonymous');
