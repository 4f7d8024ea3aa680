import {useState} from 'react';
import {Pressable} from 'react-native';
import {IS_IOS} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {DropDown} from './DropDown';
import {PickerSheet} from './PickerSheet';
import type {DropDownProps} from './types';
import {Wheel} from './Wheel';

type Props = DropDownProps & {
  /** iOS only: called when the traveller confirms the choice. */
  onDone?: () => void;
  /** iOS only: called whenever the picker closes, also after `onDone`. */
  onClose?: () => void;
};

/** The phone's own picker for a list, placed over the box that opens it. */
export const SystemPicker = (props: Props) =>
  IS_IOS ? <WheelPicker {...props} /> : <DropDown {...props} />;

function WheelPicker({label, items, selected, onOpen, onPick, onDone, onClose}: Props) {
  const {formatMessage} = useIntl();
  const [isOpen, setOpen] = useState(false);
  const open = () => {
    setOpen(true);
    onOpen?.();
  };
  const close = () => {
    setOpen(false);
    onClose?.();
  };
  return (
    <>
      <Pressable
        role="button"
        aria-label={`${label}, ${items.find(({key}) => key === selected)?.label ?? ''}`}
        className="absolute inset-x-0 -inset-y-1 web:outline-none"
        onPress={open}
      />
      <PickerSheet
        visible={isOpen}
        texts={{
          title: label,
          cancel: formatMessage('general.button.cancel'),
          confirm: formatMessage('general.button.done'),
        }}
        onCancel={close}
        onConfirm={() => {
          onDone?.();
          close();
        }}
      >
        <Wheel label={label} items={items} selected={selected} onPick={onPick} />
      </PickerSheet>
    </>
  );
}
