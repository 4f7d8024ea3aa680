import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {BookButton} from '../footer/BookButton';

type Props = {status: string | undefined; onPress?: () => void};

/** Renders nothing while the status loads, or if the app has no text for it. */
export function BookingButton({status = '', onPress}: Props) {
  const {formatMessage} = useIntl();
  const title = titles[status];
  return (
    title && (
      <BookButton
        title={formatMessage(title)}
        disabled={status === 'out_of_range'}
        onPress={onPress}
      />
    )
  );
}

const titles: Partial<Record<string, MessageId>> = {
  in_range: 'poi-booking-buttonText-active',
  active: 'poi.booking.bookCTA',
  out_of_range: 'poi-booking-buttonText-outofrange',
};
