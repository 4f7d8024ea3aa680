import {useImperativeHandle, useState, type ComponentType, type ReactNode, type Ref} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IS_ANDROID} from '@/core/platformFlags';
import {GestureRoot} from '@/platform/gestures';
import {Modal} from '@/platform/modal';
import {CloseButton} from '../buttons/CloseButton';
import {colors} from '../theme/palette';

export type CustomModalHandle = {showModal: () => void; hideModal: () => void};

type Props = {
  ref?: Ref<CustomModalHandle>;
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /** Shown at the left of the header. The close button is at the right. */
  headerButton?: ComponentType;
  /** What screen readers call the page. */
  'aria-label': string;
};

/** A page over the whole screen that fades in and out. Its parent opens it through `ref`. */
export function CustomModal({
  ref,
  children,
  containerStyle,
  headerButton: HeaderButton = View,
  ...rest
}: Props) {
  const [isVisible, setVisible] = useState(false);
  const hideModal = () => setVisible(false);
  useImperativeHandle(ref, () => ({showModal: () => setVisible(true), hideModal}), []);
  const {top} = useSafeAreaInsets();
  return (
    <Modal visible={isVisible} animationType="fade" onRequestClose={hideModal} {...rest}>
      <GestureRoot>
        <View style={[styles.page, containerStyle, {paddingTop: IS_ANDROID ? top + 10 : top}]}>
          <View style={styles.header}>
            <HeaderButton />
            <CloseButton onPress={hideModal} />
          </View>
          {children}
        </View>
      </GestureRoot>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: colors.neutral96},
  header: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
});
