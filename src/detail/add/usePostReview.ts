import {useState} from 'react';
import {useBookingData} from '@/bookings/bookingChannels';
import {createDate, formatDatetoString} from '@/core/calendarDays';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {dateOfLastReview, useLocationReviews} from '@/locations/useLocationReviews';
import {useShowResult} from './results';
import {sitecodeOf, type Site} from './useSite';

/** Posts the review and tells how it ended. One at a time. */
export function usePostReview(poiId: number, site: Site) {
  const {submitReview} = useLocationReviews({});
  const {isProvidedExternally: useV2} = useBookingData(site.poi, site.location);
  const {showSuccess, showFailure} = useShowResult();
  const {formatDate} = useIntl();
  const [isPosting, setPosting] = useState(false);

  // What is known by then: the records may come while the review is under way.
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
    // What can't be read as a date is at least a text from the service.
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
