import {View} from 'react-native';
import type {ReviewResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {ReviewRating} from '@/ui/cards/ReviewRating';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {TextLink} from '@/ui/text/TextLink';
import {PinnedReviewTooltip} from './PinnedReviewTooltip';
import {ReviewAuthor} from './ReviewAuthor';
import {ReviewReply} from './ReviewReply';
import {useTranslatedText} from './useTranslatedText';

type Props = {
  review: ReviewResponse;
  /** In a carousel only the beginning of a long text is shown. */
  isHorizontal?: boolean;
  /** Opens the full review if its text is truncated. */
  readMore?: () => void;
  disableProfileLink?: boolean;
};

/** The card of one review, with the host's reply. */
export function ReviewsOverview({
  review,
  isHorizontal = false,
  readMore,
  disableProfileLink = false,
}: Props) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {text, languageSwitch} = useTranslatedText(review, () =>
    logEvent(ANALYTICS_EVENT.REVIEW_SWITCH_TRANSLATE),
  );
  if (!text) return null;

  const words = text.split(' ');
  const isShortened = isHorizontal && words.length > MAX_WORDS;
  return (
    <View
      className={cn(
        'gap-3 rounded-[20px] bg-white p-4',
        isHorizontal && 'grow border border-ui-outline',
      )}
    >
      {review.isPinned && <PinnedReviewTooltip />}
      <ReviewAuthor review={review} disableProfileLink={disableProfileLink} />
      <ReviewRating percentage={(review.rating / 5) * 100} />
      <Text>{isShortened ? `${words.slice(0, MAX_WORDS).join(' ')}...` : text}</Text>
      {isShortened && readMore && (
        <TextLink className={link} onPress={readMore}>
          {formatMessage('poi.aboutus.about.readmore')}
        </TextLink>
      )}
      {languageSwitch}
      {review.replyId && (
        <ReviewReply replyId={review.replyId} onPress={readMore} isHorizontal={isHorizontal} />
      )}
    </View>
  );
}

const MAX_WORDS = 25;
const link = 'self-start font-radioCanada text-base font-bold text-ui-text-primary underline';
