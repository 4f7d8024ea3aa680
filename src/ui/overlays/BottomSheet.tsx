import {
  useImperativeHandle,
  useRef,
  useState,
  type ComponentProps,
  type ReactNode,
  type Ref,
} from 'react';
import {KeyboardAvoidingView, Modal, Pressable, useWindowDimensions, View} from 'react-native';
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
import {sheetLook, slide} from './sheetLook';

export type BottomSheetHandle = {present: () => void; dismiss: () => void};

type Props = {
  ref: Ref<BottomSheetHandle>;
  /** What screen readers call the sheet. */
  title: string;
  /**
   * 0 when the sheet has opened, -1 when it has closed. Only then open the next one:
   * iPhones don't show a second layer while the first is leaving.
   */
  onChange?: (index: number) => void;
  children: ReactNode;
};

/**
 * As high as its content, which scrolls when the screen is too low for it. Closes by a press beside
 * it, a swipe downwards and the way back. Its layer is the system's own: that keeps screen readers
 * and the Tab key inside, returns them afterwards, and stands above whatever opened it.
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
        // Catches a sheet that is on its way out.
        sheet.current?.expand();
      },
      dismiss,
    }),
    [],
  );
  const {top, bottom} = useSafeAreaInsets();
  const {height} = useWindowDimensions();
  const animation = useBottomSheetTimingConfigs(slide);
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
            // However long the content: something of the page below stays in sight, to press on.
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

/** Also a button: a sheet's content may have no way out of its own. */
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
  ...sheetLook,
  enablePanDownToClose: true,
  backdropComponent: Backdrop,
  // Its own would tell screen readers in English of a slider that they can't move.
  handleComponent: () => <View className="my-2.5 h-1 w-9 self-center rounded-full bg-neutral80" />,
} satisfies Partial<ComponentProps<typeof Sheet>>;
