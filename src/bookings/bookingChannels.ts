import {useMemo} from 'react';
import type {Poi} from '@/api/apiV1/types.gen';
import type {LocationResponse} from '@/api/apiV2/types.gen';
import {POI_TYPES} from '@/core/constants';

/** The `rel` of a location's links. */
const LinkTypes = {BOOKING_REQUEST: 'booking-on-request'} as const;

/** The payment service's `platform` in a location's `bookingPartners`. */
const PAYMENT_SERVICE_PLATFORM = 'Bexora';
/** Paths of the deep links that the payment page opens at the end. */
export const SUCCESS_CALLBACK_PATH = '/poiBooking/success';
export const FAILURE_CALLBACK_PATH = '/poiBooking/failure';

type BookablePoi = Pick<Poi, 'bookingPartners' | 'type'>;
type BookableLocation = Partial<Pick<LocationResponse, 'links' | 'metaData' | 'bookingSystem'>>;

/** The ways in which a location can be booked; none while its records load. */
export const useBookingData = (poi?: BookablePoi | null, location?: BookableLocation | null) =>
  useMemo(() => getBookingData(poi, location), [poi, location]);

export const getBookingData = (poi?: BookablePoi | null, location?: BookableLocation | null) => {
  const bexoraId = poi?.bookingPartners?.find(isPaymentService)?.id;
  const bookingOnRequestLink = location?.links?.find(({rel}) => rel === LinkTypes.BOOKING_REQUEST);
  const isBookable = location?.metaData?.isBookable === true;
  const isCampspace = isBookable && location?.bookingSystem?.toLowerCase() === 'campspace';
  return {
    bexoraId,
    bookingOnRequestLink,
    /** Our own booking channel, but only if `isCampspace` is false. */
    isTravelBase: isBookable && !bexoraId && !bookingOnRequestLink,
    isCampspace,
    /** Without `location` (offline) the type decides: all micro campsites are from Campspace. */
    isProvidedExternally: location ? isCampspace : poi?.type === POI_TYPES.MICROCAMPING,
  };
};

const isPaymentService = ({platform}: {platform?: string}) =>
  platform?.toUpperCase() === PAYMENT_SERVICE_PLATFORM.toUpperCase();
