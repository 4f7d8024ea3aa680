import {useColorScheme} from 'react-native';
import {PickerIOS} from '@react-native-picker/picker';
import type {ChoicesProps} from './types';

/** The iOS wheel. Its choice counts only when the traveller confirms it. */
export function Wheel({label, items, selected, onPick}: ChoicesProps) {
  const theme = useColorScheme();
  return (
    <PickerIOS
      accessibilityLabel={label}
      themeVariant={theme === 'dark' ? 'dark' : 'light'}
      selectedValue={selected}
      onValueChange={(_, index) => onPick(items[index]!.key)}
    >
      {items.map((item) => (
        <PickerIOS.Item key={item.key} value={item.key} label={item.label} />
      ))}
    </PickerIOS>
  );
}
