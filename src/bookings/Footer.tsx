import {View} from 'react-native';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {messageId} from '@/i18n/messageIds';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {Button} from '@/ui/buttons/Button';
import {useBookingData} from './bookingChannels';
import {BookingBar, FooterSkeleton} from './footer/BookingBar';
import {getLowestPrice} from './footer/getLowestPrice';
import {PartnerButton} from './footer/PartnerButton';
import {PitchButton} from './footer/PitchButton';
import {PitchPrice, SeasonPrice} from './footer/PriceBlock';
import {RequestButton} from './footer/RequestButton';
import {useLocationPricesBySitecode} from './footer/useLocationPricesBySitecode';
import {POIBooking} from './payment/POIBooking';

type Props = {
  /** Scrolls the page to its prices. */
  onScroll: () => void;
  /** Opens the list of the site's pitches. */
  handleBooking: () => void;
  onOpenCalendar: () => void;
};

/** The bar on the page of a site: what a night costs, and every way to book one. */
export function Footer({onScroll, handleBooking, onOpenCalendar}: Props) {
  const {poiV1, poiV2} = useLocationBySitecodeParam();
  const {prices, isLoading, error} = useLocationPricesBySitecode(
    useNavigationParam('sitecode', ''),
  );
  const {bexoraId, bookingOnRequestLink, isTravelBase, isCampspace} = useBookingData(poiV1, poiV2);
  if (isLoading) return <FooterSkeleton />;

  const hasPitches = isTravelBase && !isCampspace;
  const lowest = getLowestPrice((poiV2 ?? poiV1)?.prices);
  const hasNoChannel = !bexoraId && !bookingOnRequestLink && !isTravelBase;
  const affiliateLink = isCampspace && poiV2?.affiliateLink;
  return (
    <BookingBar>
      {hasPitches && !error && <PitchPrice prices={prices} />}
      {!hasPitches && lowest && <SeasonPrice lowest={lowest} poi={poiV1} />}
      <View className="ml-auto max-w-[62%] shrink-0 flex-row flex-wrap justify-end gap-x-2">
        {affiliateLink && <PartnerButton affiliateLink={affiliateLink} />}
        {hasNoChannel && lowest?.totalPrice !== 0 && (
          <Button
            kind="ctaPrimary"
            shape="squircle"
            size="newDefault"
            rootStyle={spaced}
            labelStyle={label}
            onPress={onScroll}
          >
            {messageId('poi.booking.tariffsCTA')}
          </Button>
        )}
        {bexoraId && !isCampspace && <POIBooking bexoraId={bexoraId} />}
        {hasPitches && (
          <PitchButton
            // After an error, let travellers continue: the list of pitches loads the prices again.
            hasFreePitch={!!error || !!prices?.rentalUnitLowestPrice}
            handleBooking={handleBooking}
            onOpenCalendar={onOpenCalendar}
          />
        )}
        {bookingOnRequestLink && <RequestButton href={bookingOnRequestLink.href} />}
      </View>
    </BookingBar>
  );
}

const spaced = {marginTop: 12};
/** The same text style as in `BookButton`. */
const label = {fontSize: 16, fontWeight: '600'} as const;
