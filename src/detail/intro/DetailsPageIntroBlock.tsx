import {View} from 'react-native';
import {useBookingData} from '@/bookings/bookingChannels';
import {POI_STATUS} from '@/core/constants';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {useReviewMetadataById} from '@/locations/reviews/reviewMetadata';
import {DotSeparator} from '@/ui/cards/DotSeparator';
import {SmallInfoCard} from '@/ui/cards/SmallInfoCard';
import {Text} from '@/ui/designSystem/Text';
import {AboutUsRow} from './AboutUsRow';
import {AvailabilityAndStatus} from './AvailabilityAndStatus';
import {CampspaceNote} from './CampspaceNote';
import {LocationClaimedHeader} from './LocationClaimedHeader';
import {PoiTypeLabel} from './PoiTypeLabel';
import {ReviewHeaderSummary} from './ReviewHeaderSummary';

type Props = {
  /** Opens the host's full introduction. */
  handleReadMorePressed: () => void;
  /** Explains the types of locations. */
  onPoiTypeInfoPress: () => void;
};

/** Name, opening status, type and rating of a site. */
export function DetailsPageIntroBlock({handleReadMorePressed, onPoiTypeInfoPress}: Props) {
  const {formatMessage} = useIntl();
  const {poiV1, poiV2} = useLocationBySitecodeParam();
  const {isCampspace} = useBookingData(poiV1, poiV2);
  const {numberOfReviews, isLoading} = useReviewMetadataById(poiV1?.id);
  if (!poiV1) return null;

  const {name, status, type = '', rating = 0, prices = [], limitations} = poiV1;
  const isUnchecked = status === POI_STATUS.IMPORTED || status === POI_STATUS.NEW;
  return (
    <View className="rounded-[20px] bg-white">
      <View className="p-4">
        <Text role="heading" className="text-[32px] leading-[36px] font-semibold">
          {name}
        </Text>
        {poiV2?.isClaimed && <LocationClaimedHeader />}
        {isUnchecked && (
          <View className="mt-3">
            <SmallInfoCard
              severity="warning"
              title={formatMessage('poi.details.status.imported')}
            />
          </View>
        )}
        {/* Clips the dot if the type wraps to a new line, but not the button's `hitSlop`. */}
        <View className="mt-2 -mr-3 -mb-3 overflow-hidden py-3 pr-3">
          <View className="-ml-5 flex-row flex-wrap items-end gap-y-2">
            <View className="ml-5">
              <AvailabilityAndStatus
                prices={prices}
                maxDuvivoVavod={limitations?.numberOfDuvivoVavod ?? null}
              />
            </View>
            <View className="shrink flex-row items-center">
              <View className="w-5 items-center">
                <DotSeparator />
              </View>
              <PoiTypeLabel poiType={type} onInfoPress={onPoiTypeInfoPress} />
            </View>
          </View>
        </View>
        <ReviewHeaderSummary
          ratingOverall={rating}
          ratingPercentage={(rating / 5) * 100}
          reviewsCount={isLoading ? undefined : (numberOfReviews ?? poiV1.numberOfReviews)}
        />
        {isCampspace && <CampspaceNote />}
      </View>
      {poiV2 && <AboutUsRow poiV2={poiV2} handleReadMorePressed={handleReadMorePressed} />}
    </View>
  );
}
