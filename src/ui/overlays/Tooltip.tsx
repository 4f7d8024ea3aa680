import {useLayoutEffect, useRef, useState, type ReactNode, type RefObject} from 'react';
import {Text, useWindowDimensions, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {ClickOutside} from '../designSystem/ClickOutside';

type Props = {
  messageKey: MessageId;
  isVisible: boolean;
  /** Called for a press anywhere; the caller then hides the bubble. */
  onClose: () => void;
  /** What the bubble explains. */
  children: ReactNode;
};

/** A bubble below its children, or above them if there is too little space below. */
export function Tooltip({messageKey, isVisible, onClose, children}: Props) {
  const anchor = useRef<View>(null);
  const text = useIntl().formatMessage(messageKey);
  return (
    <>
      {/* Without `collapsable={false}`, Android removes this view and can't measure it. */}
      <View ref={anchor} collapsable={false} className="self-start">
        {children}
      </View>
      {isVisible && <Bubble text={text} anchor={anchor} onClose={onClose} />}
    </>
  );
}

type BubbleProps = {text: string; anchor: RefObject<View | null>; onClose: () => void};

function Bubble({text, anchor, onClose}: BubbleProps) {
  const screen = useWindowDimensions();
  const [anchorBox, setAnchorBox] = useState({x: 0, y: 0, width: 0, height: 0});
  const [size, setSize] = useState({width: 0, height: 0});
  useLayoutEffect(() => {
    anchor.current?.measureInWindow((x, y, width, height) => setAnchorBox({x, y, width, height}));
  }, [anchor, screen.width, screen.height]);

  const centred = anchorBox.x + anchorBox.width / 2 - size.width / 2;
  const below = anchorBox.y + anchorBox.height + GAP;
  const fitsBelow = below + size.height <= screen.height - EDGE_MARGIN;
  const place = {
    left: Math.max(EDGE_MARGIN, Math.min(centred, screen.width - EDGE_MARGIN - size.width)),
    top: fitsBelow ? below : anchorBox.y - size.height - GAP,
    maxWidth: screen.width - 2 * EDGE_MARGIN,
    // Invisible until it is measured, because it would otherwise jump to its place.
    opacity: anchorBox.width && size.width ? 1 : 0,
  };
  return (
    <ClickOutside
      visible
      aria-label={text}
      onClose={onClose}
      contentClassName="absolute"
      contentStyle={place}
    >
      <View
        role="tooltip"
        aria-live="polite"
        className="rounded-md bg-[#1F1F1F] px-4 py-2"
        onLayout={({nativeEvent}) => setSize(nativeEvent.layout)}
      >
        <Text className="font-radioCanada text-xs font-semibold text-white">{text}</Text>
      </View>
    </ClickOutside>
  );
}

const GAP = 2;
/** Between the bubble and the edge of the screen. */
const EDGE_MARGIN = 12;
