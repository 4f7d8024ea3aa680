import {log} from '@/core/log';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_VALUE} from '@/services/analytics/events/bookingEvents';
import {openPage} from '@/ui/openPage';
import {BookButton} from './BookButton';
import {useLogBookingStart} from './useLogBookingStart';

/** Opens the site's page on the partner's website. */
export function PartnerButton({affiliateLink}: {affiliateLink: string}) {
  const {formatMessage} = useIntl();
  const logBookingStart = useLogBookingStart();
  const handleBookAtPartner = () => {
    logBookingStart(ANALYTICS_VALUE.CAMPSPACE);
    openPage(affiliateLink).catch((error) => log.error("The partner's page did not open", error));
  };
  return (
    <BookButton
      iconTrailing="external_link"
      title={formatMessage('poi.booking.partner.button')}
      onPress={handleBookAtPartner}
    />
  );
}
