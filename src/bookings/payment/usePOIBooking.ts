import {useEffect, useState} from 'react';
import {useProfile} from '@/accounts/useProfile';
import {useEmail} from '@/core/auth';
import {useIntl} from '@/i18n/IntlProvider';
import type {Coordinate} from '@/map/mapState';
import {useUserPosition} from '@/map/position';
import {constructPaymentUrl} from '../paymentPage';
import {getPOIBookingStatus} from './paymentService';

/** What the traveller can do at the site from their position, and the URL of the payment page. */
export function usePOIBooking(bexoraId: string) {
  const {position: latestPosition} = useUserPosition();
  // The status and the payment page need the same position, so newer ones are ignored. On arrival,
  // travellers open this page again.
  const [position] = useState(latestPosition);
  const {locale} = useIntl();
  const email = useEmail();
  const {profile} = useProfile();
  const status = usePitchBookingStatus(bexoraId, position);

  const {firstName, lastName} = profile?.personalData ?? {};
  const paymentUrl =
    position && constructPaymentUrl({bexoraId, firstName, lastName, email, ...position, locale});
  return {status, paymentUrl};
}

function usePitchBookingStatus(bexoraId: string, position?: Coordinate) {
  const [status, setStatus] = useState(position ? undefined : 'out_of_range');
  useEffect(() => {
    if (position) void fetchStatus(bexoraId, position).then(setStatus);
  }, [bexoraId, position]);
  return status;
}

async function fetchStatus(bexoraId: string, {latitude, longitude}: Coordinate) {
  try {
    const {success, location} = await getPOIBookingStatus(bexoraId, latitude, longitude);
    return success ? location?.status : 'error';
  } catch {
    return 'error';
  }
}
