import {useState} from 'react';
import {IS_ANDROID} from '@/core/platformFlags';
import {PickerBox} from '@/ui/pickers/PickerBox';
import {SystemPicker} from '@/ui/pickers/SystemPicker';
import type {PickerItem} from '@/ui/pickers/types';

type Props = {
  /** What screen readers call it. */
  label: string;
  items: readonly PickerItem[];
  /** Its key, or none when the value is not among the items. */
  selected?: string;
  onChange: (key: string) => void;
};

/** The phone's own way to choose from a list. It reports only what is another choice than before. */
export function Select({label, items, selected = '', onChange}: Props) {
  /** Where an iPhone's wheel has stopped; it counts when the traveller is done. */
  const [held, setHeld] = useState<string>();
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
        selected={held ?? selected}
        onPick={IS_ANDROID ? report : setHeld}
        onDone={() => report(held)}
        onClose={() => setHeld(undefined)}
      />
    </PickerBox>
  );
}

const box = {minHeight: 40};
const text = {fontSize: 15, lineHeight: 21};
