import {useState} from 'react';
import {StyleSheet, View, type StyleProp, type TextStyle} from 'react-native';
import {messageId} from '@/i18n/messageIds';
import {Button} from '../buttons/Button';
import {Paragraph} from '../text/Paragraph';
import {colors} from '../theme/palette';
import {moderateScale} from '../theme/scale';
import {HTMLText} from './HTMLText';

/** Five lines. */
export const minContentHeight = 5 * moderateScale(24);

type Props = {
  /** Untrusted HTML. */
  content?: string;
  /** Style of the words that open and close the text. */
  buttonStyle?: StyleProp<TextStyle>;
};

/** Shows only the first lines of a text until the traveller opens it. */
export function ExpandableText({content = '', buttonStyle}: Props) {
  const [fullHeight, setFullHeight] = useState(0);
  // The text that was opened, not a flag: another text then starts closed again.
  const [expandedContent, setExpandedContent] = useState<string>();
  const isLong = fullHeight > minContentHeight;
  const isOpen = isLong && expandedContent === content;
  const closedHeight = fullHeight ? Math.min(fullHeight, minContentHeight) : undefined;
  const height = isOpen ? fullHeight + TOGGLE_HEIGHT : closedHeight;
  return (
    <View style={[styles.container, {height}]}>
      <View
        // Absolute position: phones would otherwise squeeze the text into the lower container.
        style={fullHeight > 0 && styles.over}
        onLayout={({nativeEvent}) => setFullHeight(nativeEvent.layout.height)}
      >
        <HTMLText text={content} />
      </View>
      {isLong && (
        <View style={styles.toggle}>
          {!isOpen && (
            <View className="w-full bg-linear-to-b from-white/0 to-white" style={styles.fade} />
          )}
          <View style={styles.buttonRow}>
            <Button
              containerStyle={styles.button}
              onPress={() => setExpandedContent(isOpen ? undefined : content)}
            >
              <Paragraph style={[styles.label, buttonStyle]}>
                {messageId(isOpen ? 'review.content.showLess' : 'review.content.showMore')}
              </Paragraph>
            </Button>
          </View>
        </View>
      )}
    </View>
  );
}

const LINE_HEIGHT = moderateScale(24);
const TOGGLE_HEIGHT = moderateScale(30);

const styles = StyleSheet.create({
  container: {
    width: '100%',
    marginTop: moderateScale(10),
    marginBottom: moderateScale(20),
    overflow: 'hidden',
  },
  over: {position: 'absolute', top: 0, left: 0, right: 0},
  toggle: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'flex-end',
    pointerEvents: 'box-none',
  },
  fade: {height: LINE_HEIGHT},
  buttonRow: {width: '100%', alignItems: 'flex-end', backgroundColor: colors.white},
  button: {
    minHeight: LINE_HEIGHT,
    paddingHorizontal: 0,
    paddingVertical: 0,
    paddingLeft: LINE_HEIGHT,
  },
  label: {color: colors.green},
});
