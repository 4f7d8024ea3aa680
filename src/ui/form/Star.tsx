import {Pressable, StyleSheet} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {IconSet} from '../IconSet';
import {colors} from '../theme/palette';
import {pressWithSpace} from './pressWithSpace';

/** Counted from 0. */
export type StarIndex = 0 | 1 | 2 | 3 | 4;

type Props = {
  index: StarIndex;
  isFilled: boolean;
  /** The last one of the filled stars stands for the rating. */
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

/** What a rating up to this star says. */
export const starText = (index: StarIndex) => TEXTS[index];

// Larger to the finger than to the eye.
const styles = StyleSheet.create({star: {padding: 10, margin: -10}});
