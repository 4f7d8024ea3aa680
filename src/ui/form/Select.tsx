import {useState} from 'react';
import {IS_ANDROID} from '@/core/platformFlags';
import {PickerBox} from '../pickers/PickerBox';
import {SystemPicker} from '../pickers/SystemPicker';
import type {PickerItem} from '../pickers/types';

type Props = {
  /** What screen readers call it. */
  label: string;
  items: readonly PickerItem[];
  /** The key of the selected item. Undefined if the current value isn't among the items. */
  selected?: string;
  onChange: (key: string) => void;
};

/** Chooses one of a few items. Calls `onChange` only if the choice differs from the current one. */
export function Select({label, items, selected = '', onChange}: Props) {
  /** Where the wheel of an iPhone has stopped. It is reported when the traveller presses "Done". */
  const [wheelKey, setWheelKey] = useState<string>();
  const report = (key = selected) => {
    if (key !== selected) onChange(key);
  };
  return (
    <PickerBox
      text={items.find(({key}) => key === selected)?.label ?? ''}
      iconName="dropdown"
      style={box}
      textStyle={text}
    >
      <SystemPicker
        label={label}
        items={items}
        selected={wheelKey ?? selected}
        onPick={IS_ANDROID ? report : setWheelKey}
        onDone={() => report(wheelKey)}
        onClose={() => setWheelKey(undefined)}
      />
    </PickerBox>
  );
}

const box = {minHeight: 40};
const text = {fontSize: 15, lineHeight: 21};
