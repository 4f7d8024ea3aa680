import {Pressable, StyleSheet} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {IconSet} from '../IconSet';
import {colors} from '../theme/palette';
import {pressWithSpace} from './pressWithSpace';

export type StarIndex = 0 | 1 | 2 | 3 | 4;

type Props = {
  index: StarIndex;
  isFilled: boolean;
  /** Whether this star is the rating itself: the last one of the filled stars. */
  isChosen: boolean;
  onPress: (index: StarIndex) => void;
};

export function Star({index, isFilled, isChosen, onPress}: Props) {
  const {formatMessage} = useIntl();
  const press = () => onPress(index);
  const Drawing = isFilled ? IconSet.UIBig.ReviewFilled : IconSet.UIBig.ReviewMask;
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      aria-label={formatMessage(starText(index))}
      style={styles.star}
      onPress={press}
      {...pressWithSpace(press)}
    >
      <Drawing fill={colors.yellow} />
    </Pressable>
  );
}

const TEXTS = [
  'add-review.star1',
  'add-review.star2',
  'add-review.star3',
  'add-review.star4',
  'add-review.star5',
] as const;

/** Message id of the word for a rating, such as "Average". */
export const starText = (index: StarIndex) => TEXTS[index];

// Makes the touch area larger than the star, without moving the other stars.
const styles = StyleSheet.create({star: {padding: 10, margin: -10}});
