import {useNavigate} from '@/core/navigation/useNavigate';
import {NAVIGATORS, SCREENS} from '@/core/screens';

/** Leads to the form for a review of the site. */
export const useWriteReview = (poiId = 0) =>
  useNavigate(
    NAVIGATORS.app,
    {screen: NAVIGATORS.addReview, params: {screen: SCREENS.addReview, params: {poiId}}},
    [poiId],
  );
