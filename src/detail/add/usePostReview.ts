import {useState} from 'react';
import {useBookingData} from '@/bookings/bookingChannels';
import {createDate, formatDatetoString} from '@/core/calendarDays';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {dateOfLastReview, useLocationReviews} from '@/locations/useLocationReviews';
import {useShowResult} from './results';
import {sitecodeOf, type Site} from './useSite';

/** Posts a review and shows the result. Ignores calls while a review is being sent. */
export function usePostReview(poiId: number, site: Site) {
  const {submitReview} = useLocationReviews({});
  const {isProvidedExternally: useV2} = useBookingData(site.poi, site.location);
  const {showSuccess, showFailure} = useShowResult();
  const {formatDate} = useIntl();
  const [isPosting, setPosting] = useState(false);

  // Stable callbacks see the latest `site`, which may load while the review is being sent.
  const succeed = useStableCallback(() =>
    showSuccess(SCREENS.addReviewSuccess, {
      title: 'add-review.successTitle',
      text: 'add-review.successText',
      poiName: site.poi?.name,
      sitecode: sitecodeOf(site),
    }),
  );
  const fail = useStableCallback((error: unknown) => {
    const lastReview = dateOfLastReview(error);
    const day = formatDatetoString(lastReview ?? '');
    // If the service's text isn't a date, show it unchanged.
    const date = day ? formatDate(createDate(day), LONG) : lastReview;
    showFailure(SCREENS.addReviewFailed, {
      title: 'add-review.failedTitle',
      sitecode: sitecodeOf(site),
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
    if (isPosting) return;
    setPosting(true);
    try {
      await submitReview({poiId, rating, text, useV2});
      succeed();
    } catch (error) {
      fail(error);
    }
    setPosting(false);
  };
  return {isPosting, post};
}

const LONG = {day: 'numeric', month: 'long', year: 'numeric'} as const;
