import {useNavigate} from '@/core/navigation/useNavigate';
import {NAVIGATORS, SCREENS} from '@/core/screens';

/** Returns a function that opens the form to review a site. */
export const useOpenReviewForm = (poiId = 0) =>
  useNavigate(
    NAVIGATORS.app,
    {screen: NAVIGATORS.addReview, params: {screen: SCREENS.addReview, params: {poiId}}},
    [poiId],
  );
