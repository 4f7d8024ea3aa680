import {useState} from 'react';
import {useBookingData} from '@/bookings/bookingChannels';
import {createDate, formatDatetoString} from '@/core/calendarDays';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {getLastReviewDate, useLocationReviews} from '@/locations/reviews/useLocationReviews';
import {useShowResult} from './results';
import {getSitecode, type Site} from './useSite';

/** Posts a review and shows the result. */
export function usePostReview(poiId: number, site: Site) {
  const {submitReview} = useLocationReviews({});
  const {isProvidedExternally: useV2} = useBookingData(site.poi, site.location);
  const {showSuccess, showFailure} = useShowResult();
  const {formatDate} = useIntl();
  const [isPosting, setPosting] = useState(false);

  // Stable callbacks see the latest `site`, which may load while the review is being sent.
  const onSuccess = useStableCallback(() =>
    showSuccess(SCREENS.addReviewSuccess, {
      title: 'add-review.successTitle',
      text: 'add-review.successText',
      poiName: site.poi?.name,
      sitecode: getSitecode(site),
    }),
  );
  const onFailure = useStableCallback((error: unknown) => {
    const lastReview = getLastReviewDate(error);
    const day = formatDatetoString(lastReview ?? '');
    // If the service's text isn't a date, show it unchanged.
    const date = day ? formatDate(createDate(day), LONG_DATE) : lastReview;
    showFailure(SCREENS.addReviewFailed, {
      title: 'add-review.failedTitle',
      sitecode: getSitecode(site),
      ...(date
        ? {
            text: 'add-review.reviewLimitReached',
            textValues: {date},
            hasTryAgainButton: false,
            hasCancelConfirmation: false,
          }
        : {text: 'add-review.failedText'}),
    });
  });

  const post = async (rating: number, text: string) => {
    setPosting(true);
    try {
      await submitReview({poiId, rating, text, useV2});
      onSuccess();
    } catch (error) {
      onFailure(error);
    }
    setPosting(false);
  };
  return {isPosting, post};
}

const LONG_DATE = {day: 'numeric', month: 'long', year: 'numeric'} as const;
