import {useMemo} from 'react';
import {
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {links} from '@/platform/links';
import {presets} from '../text/presets';
import {TextLink} from '../text/TextLink';
import {colors} from '../theme/palette';
import {moderateScale} from '../theme/scale';
import {toast} from '../toast';
import {parseHtml, type Block, type TextFormat, type TextSegment} from './parseHtml';
import {tagsStyles} from './tagsStyles';

type Props = {
  /** Untrusted HTML. Shows its text, and links to web pages, mail addresses and phone numbers. */
  text?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The maximum width, by default the width of the window. */
  preferredWidth?: number;
};

export function HTMLText({text = '', containerStyle, textStyle, preferredWidth}: Props) {
  const window = useWindowDimensions();
  const blocks = useMemo(() => parseHtml(text), [text]);
  return (
    <View style={[styles.shrinking, {maxWidth: preferredWidth || window.width}, containerStyle]}>
      {blocks.map((block, index) => (
        <BlockText
          key={index}
          block={block}
          hasSpaceAbove={index > 0 && !block.depth !== !blocks[index - 1]!.depth}
          style={textStyle}
        />
      ))}
    </View>
  );
}

type BlockProps = {
  block: Block;
  /** Adds space above, between a list and the text before or after it. */
  hasSpaceAbove: boolean;
  style: Props['textStyle'];
};

function BlockText({block: {tag, depth, marker, segments}, hasSpaceAbove, style}: BlockProps) {
  const level = tag.startsWith('h') ? Number(tag[1]) : undefined;
  const format = [presets.paragraph, style, tagsStyles[tag]];
  const content = (
    <Text
      role={level ? 'heading' : undefined}
      aria-level={level}
      style={[format, depth > 0 && styles.shrinking]}
    >
      {segments.map((segment, index) => (
        <SegmentText key={index} {...segment} />
      ))}
    </Text>
  );
  if (!depth) return hasSpaceAbove ? <View style={styles.spaceAbove}>{content}</View> : content;
  return (
    <View
      style={[
        styles.entry,
        hasSpaceAbove && styles.spaceAbove,
        {paddingLeft: (depth - 1) * INDENT},
      ]}
    >
      <Text style={[format, styles.marker]}>{marker}</Text>
      {content}
    </View>
  );
}

function SegmentText({text, format}: TextSegment) {
  const {link} = format;
  if (!link) return <Text style={toStyle(format)}>{text}</Text>;
  const open = () => {
    links.openUrl(link).catch(() => toast.show({type: 'TarvioToastType', text1: 'error.general'}));
  };
  return (
    <TextLink style={[toStyle(format), styles.link]} onPress={open}>
      {text}
    </TextLink>
  );
}

const toStyle = ({isBold, isItalic, isUnderlined, isStruck}: TextFormat) => [
  isBold && styles.bold,
  isItalic && styles.italic,
  isUnderlined && styles.underlined,
  isStruck && styles.struck,
];

const INDENT = moderateScale(20);

const styles = StyleSheet.create({
  shrinking: {flexShrink: 1},
  entry: {flexDirection: 'row'},
  spaceAbove: {marginTop: moderateScale(8)},
  marker: {width: INDENT, flexShrink: 0},
  bold: {fontWeight: '700'},
  italic: {fontStyle: 'italic'},
  underlined: {textDecorationLine: 'underline'},
  struck: {textDecorationLine: 'line-through'},
  link: {color: colors.ctaPrimaryButton, textDecorationLine: 'underline'},
});
