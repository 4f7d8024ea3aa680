import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {TextLink} from '@/ui/text/TextLink';
import {useReviewsReply} from './useReviewsReply';
import {useTranslatedText} from './useTranslatedText';

type Props = {
  replyId: string;
  /** Opens the full reply. */
  onPress?: () => void;
  /** In a carousel all replies are equally high, and long ones are cut off. */
  isHorizontal: boolean;
};

/** The host's reply to a review. */
export function ReviewReply({replyId, onPress, isHorizontal}: Props) {
  const {formatMessage} = useIntl();
  const {reply} = useReviewsReply(replyId);
  const {text, languageSwitch} = useTranslatedText(reply);
  if (!reply) return null;

  const isLong = (text?.split(' ').length ?? 0) > MAX_WORDS;
  return (
    <View
      className="gap-2 rounded-xl bg-neutral96 p-3"
      style={isHorizontal && {height: languageSwitch ? 270 : 220}}
    >
      <Text size="sm" weight="semibold">
        {formatMessage('review.content.adminReply')}
      </Text>
      <Text size="sm" numberOfLines={isHorizontal ? 4 : undefined}>
        {text}
      </Text>
      {isHorizontal && isLong && onPress && (
        <TextLink className={readMore} onPress={onPress}>
          {formatMessage('poi.aboutus.about.readmore')}
        </TextLink>
      )}
      {languageSwitch}
    </View>
  );
}

const MAX_WORDS = 10;
const readMore = 'font-radioCanada text-sm font-bold text-ui-text-primary underline';
