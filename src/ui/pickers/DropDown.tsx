import {StyleSheet} from 'react-native';
import {Picker} from '@react-native-picker/picker';
import type {DropDownProps} from './types';

/** Android's own list of choices. Invisible: a press on the box behind it opens the list. */
export const DropDown = ({label, items, selected, onOpen, onPick}: DropDownProps) => (
  <Picker
    accessibilityLabel={label}
    selectedValue={selected}
    onFocus={onOpen}
    onValueChange={onPick}
    style={styles.cover}
  >
    {items.map((item) => (
      <Picker.Item key={item.key} value={item.key} label={item.label} />
    ))}
  </Picker>
);

const styles = StyleSheet.create({
  cover: {position: 'absolute', top: -4, bottom: -4, left: 0, right: 0, opacity: 0},
});
