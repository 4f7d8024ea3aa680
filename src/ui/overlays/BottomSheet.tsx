import {
  useImperativeHandle,
  useRef,
  useState,
  type ComponentProps,
  type ReactNode,
  type Ref,
} from 'react';
import {KeyboardAvoidingView, Pressable, useWindowDimensions, View} from 'react-native';
import Sheet, {
  BottomSheetScrollView,
  useBottomSheet,
  useBottomSheetTimingConfigs,
  type BottomSheetBackdropProps,
} from '@gorhom/bottom-sheet';
import Animated, {interpolate, useAnimatedStyle} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIntl} from '@/i18n/IntlProvider';
import {GestureRoot} from '@/platform/gestures';
import {Modal} from '@/platform/modal';
import {sharedSheetProps, sheetAnimation} from './sharedSheetProps';

export type BottomSheetHandle = {present: () => void; dismiss: () => void};

type Props = {
  ref: Ref<BottomSheetHandle>;
  /** What screen readers call the sheet. */
  title: string;
  /**
   * Called with 0 when the sheet has opened, and with -1 when it has closed. Open another sheet
   * only then: iOS doesn't show a second modal while the first one is closing.
   */
  onChange?: (index: number) => void;
  children: ReactNode;
};

/**
 * A sheet as high as its content, which scrolls if it doesn't fit. Closes on a press beside it, a
 * swipe down, Android's back button and Escape. As a native modal, it keeps screen readers and the
 * Tab key inside, returns the focus afterwards, and lies above the layer that opened it.
 */
export function BottomSheet({ref, title, onChange, children}: Props) {
  const [isOpen, setOpen] = useState(false);
  const sheet = useRef<Sheet>(null);
  const dismiss = () => (sheet.current ? sheet.current.close() : setOpen(false));
  useImperativeHandle(
    ref,
    () => ({
      present: () => {
        setOpen(true);
        // Reopens a sheet that is just closing.
        sheet.current?.expand();
      },
      dismiss,
    }),
    [],
  );
  const {top, bottom} = useSafeAreaInsets();
  const {height} = useWindowDimensions();
  const animation = useBottomSheetTimingConfigs(sheetAnimation);
  const close = () => {
    setOpen(false);
    onChange?.(-1);
  };
  return (
    <Modal transparent visible={isOpen} onRequestClose={dismiss} aria-label={title}>
      <GestureRoot>
        <KeyboardAvoidingView behavior="padding" className="flex-1">
          <Sheet
            {...sheetProps}
            ref={sheet}
            animationConfigs={animation}
            // Keeps a part of the page visible: a press there closes the sheet.
            maxDynamicContentSize={height - top - 68}
            onChange={(index) => index >= 0 && onChange?.(index)}
            onClose={close}
          >
            <BottomSheetScrollView contentContainerStyle={{paddingBottom: bottom}}>
              {children}
            </BottomSheetScrollView>
          </Sheet>
        </KeyboardAvoidingView>
      </GestureRoot>
    </Modal>
  );
}

/** Also a button for screen readers: the content may have no button that closes the sheet. */
function Backdrop({animatedIndex, style}: BottomSheetBackdropProps) {
  const {formatMessage} = useIntl();
  const {close} = useBottomSheet();
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.get(), [-1, 0], [0, 1], 'clamp'),
  }));
  return (
    <Animated.View className="bg-black/50" style={[style, fade]}>
      <Pressable
        role="button"
        aria-label={formatMessage('general.button.close')}
        className="flex-1 web:cursor-auto"
        onPress={() => close()}
      />
    </Animated.View>
  );
}

const sheetProps = {
  ...sharedSheetProps,
  enablePanDownToClose: true,
  backdropComponent: Backdrop,
  // The library's handle has an English label, and is a slider that screen readers can't move.
  handleComponent: () => <View className="my-2.5 h-1 w-9 self-center rounded-full bg-neutral80" />,
} satisfies Partial<ComponentProps<typeof Sheet>>;
