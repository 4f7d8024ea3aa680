import type {ReactNode} from 'react';
import {Pressable, useColorScheme, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Modal} from '@/platform/modal';
import {EnteringView} from '../EnteringView';
import {cn} from '../cn';
import {Text} from '../designSystem/Text';

type Props = {
  visible: boolean;
  texts: {title: string; cancel: string; confirm: string};
  onConfirm: () => void;
  /** Called when the sheet is closed in any other way. */
  onCancel: () => void;
  children: ReactNode;
};

/** Adds buttons to the iOS pickers, which have none. Follows the phone's dark mode, as they do. */
export function PickerSheet({visible, texts, onConfirm, onCancel, children}: Props) {
  const {bottom} = useSafeAreaInsets();
  const isDark = useColorScheme() === 'dark';
  return (
    <Modal
      transparent
      visible={visible}
      animationType="fade"
      onRequestClose={onCancel}
      aria-label={texts.title}
    >
      {/* In reverse order: the first element gets the focus, and that must not be the backdrop. */}
      <View className="flex-1 flex-col-reverse bg-ui-scrim" onAccessibilityEscape={onCancel}>
        <EnteringView
          from="edge"
          className={cn('rounded-t-3xl px-2 pt-2', isDark ? 'bg-neutral10' : 'bg-white')}
          style={{paddingBottom: bottom}}
        >
          <View className="flex-row flex-wrap items-center justify-between">
            <SheetButton isDark={isDark} text={texts.cancel} onPress={onCancel} />
            <Text
              role="heading"
              weight="semibold"
              color={isDark ? 'white' : 'primary'}
              className="grow text-center"
            >
              {texts.title}
            </Text>
            <SheetButton isDark={isDark} isMain text={texts.confirm} onPress={onConfirm} />
          </View>
          {children}
        </EnteringView>
        <Pressable
          accessible={false}
          tabIndex={-1}
          className="flex-1 web:cursor-auto web:outline-none"
          onPress={onCancel}
        />
      </View>
    </Modal>
  );
}

type ButtonProps = {text: string; isDark: boolean; isMain?: boolean; onPress: () => void};

const SheetButton = ({text, isDark, isMain = false, onPress}: ButtonProps) => (
  <Pressable
    role="button"
    className="min-h-11 justify-center px-3 active:opacity-50"
    onPress={onPress}
  >
    <Text color={isDark ? 'white' : 'textlink'} weight={isMain ? 'semibold' : 'normal'}>
      {text}
    </Text>
  </Pressable>
);
