import {StyleSheet} from 'react-native';
import {HTMLText} from '@/ui/html/HTMLText';
import {colors} from '@/ui/theme/tokens';
import {highlightQuery} from './highlightQuery';

type Props = {
  children?: string;
  /** Its first match is bold. */
  query: string;
  /** The second line of a row is smaller. */
  isSmall?: boolean;
};

export const HighlightedText = ({children, query, isSmall}: Props) => (
  <HTMLText
    text={highlightQuery(children, query)}
    textStyle={isSmall ? styles.small : styles.large}
  />
);

const styles = StyleSheet.create({
  large: {fontSize: 16, lineHeight: 24, color: colors['ui-text-primary']},
  small: {fontSize: 14, lineHeight: 20, color: colors['ui-text-secondary']},
});
