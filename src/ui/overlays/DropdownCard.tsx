import {useLayoutEffect, useState, type ReactNode, type RefObject} from 'react';
import {Pressable, ScrollView, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Modal} from '@/platform/modal';
import {cn} from '../cn';
import {pointerEventsBoxNone} from '../pointerEventsBoxNone';

type Props = {
  isOpen: boolean;
  /** What screen readers call the layer. */
  label: string;
  isDark?: boolean;
  /** The row of chips below which the card opens. */
  chipRow: RefObject<View | null>;
  /** The same chips again, which stay usable above the dimmed screen. */
  chips: ReactNode;
  onClose: () => void;
  children: ReactNode;
};

/**
 * Dims the screen around a row of chips and shows a card below the row. It is a native modal:
 * inside the row, phones would pass touches on the card to the map behind it as well.
 */
export function DropdownCard({isOpen, label, isDark, chipRow, chips, onClose, children}: Props) {
  const {bottom} = useSafeAreaInsets();
  const {width, height} = useWindowDimensions();
  const [top, setTop] = useState(0);
  useLayoutEffect(() => {
    if (isOpen) chipRow.current?.measure((_x, _y, _width, _height, _left, pageY) => setTop(pageY));
  }, [isOpen, chipRow, width, height]);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={isOpen}
      onRequestClose={onClose}
      aria-label={label}
    >
      <Pressable
        accessible={false}
        tabIndex={-1}
        className={cn(
          'absolute inset-0 web:cursor-auto web:outline-none',
          isDark ? 'bg-black/50' : 'bg-black/25',
        )}
        onPress={onClose}
      />
      <View
        style={[pointerEventsBoxNone, {paddingTop: top, maxHeight: height - bottom - 16}]}
        onAccessibilityEscape={onClose}
      >
        {chips}
        <View className="mx-4 mt-3 shrink rounded-[20px] bg-white tr-shadow">
          <ScrollView className="grow-0 rounded-[20px]">{children}</ScrollView>
        </View>
      </View>
    </Modal>
  );
}
