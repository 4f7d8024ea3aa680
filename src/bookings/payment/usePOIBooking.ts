import {useEffect, useState} from 'react';
import {useProfile} from '@/accounts/useProfile';
import {useEmail} from '@/core/auth';
import {useMemoizedValue} from '@/core/hooks/useMemoizedValue';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {useUserPosition} from '@/map/position';
import {constructPaymentUrl} from '../paymentPage';
import {getPOIBookingStatus} from './paymentService';

type Position = ReturnType<typeof useUserPosition>['position'];

/** What the traveller can do at the site from their position, and the URL of the payment page. */
export function usePOIBooking(bexoraId: string) {
  const {position} = useUserPosition();
  const {locale} = useIntl();
  const email = useEmail();
  const {profile} = useProfile();
  const status = usePitchBookingStatus(bexoraId, position);

  const {firstName, lastName} = profile?.personalData ?? {};
  const paymentUrl =
    position && constructPaymentUrl({bexoraId, firstName, lastName, email, ...position, locale});
  return {
    status,
    // The payment page needs the position that the status belongs to, not each newer one.
    paymentUrl: useMemoizedValue(paymentUrl, [status, profile]),
  };
}

/** Requested once, not for each new position: on arrival, travellers open the page again. */
function usePitchBookingStatus(bexoraId: string, position: Position) {
  const [status, setStatus] = useState(position ? undefined : 'out_of_range');
  const fetchStatus = useStableCallback(async () => {
    if (!position) return 'out_of_range';
    const {latitude, longitude} = position;
    try {
      const {success, location} = await getPOIBookingStatus(bexoraId, latitude, longitude);
      return success ? location?.status : 'error';
    } catch {
      return 'error';
    }
  });
  useEffect(() => {
    void fetchStatus().then(setStatus);
  }, [fetchStatus]);
  return status;
}
