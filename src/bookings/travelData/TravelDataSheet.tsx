import type {ReactNode, Ref} from 'react';
import {View} from 'react-native';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {Text} from '@/ui/designSystem/Text';
import {BottomSheet, type BottomSheetHandle} from '@/ui/overlays/BottomSheet';

type Props = {
  ref: Ref<BottomSheetHandle>;
  title: string;
  onChange: (index: number) => void;
  /** The close button was pressed. */
  onClose: () => void;
  /** Mounted each time the sheet opens, so their state starts afresh. */
  children: ReactNode;
};

/** The frame of the sheets for dates and travellers. */
export const TravelDataSheet = ({ref, title, onChange, onClose, children}: Props) => (
  <BottomSheet ref={ref} title={title} onChange={onChange}>
    <View className="px-4 pb-4">
      <View className="flex-row items-center justify-between gap-4">
        <Text role="heading" size="xl" weight="semibold" className="shrink">
          {title}
        </Text>
        <CloseButton size="sm" onPress={onClose} />
      </View>
      {children}
    </View>
  </BottomSheet>
);
