import {PickerBox} from './PickerBox';
import type {DateFieldProps} from './types';
import {usePopupKeys} from './usePopupKeys';

/** A box that the browser's own date field covers unseen. */
export function DateField({label, shown, value, minimumDate, onChange}: DateFieldProps) {
  const keys = usePopupKeys();
  return (
    <PickerBox text={shown} iconName="dropdown">
      <input
        {...keys}
        type="date"
        aria-label={label}
        value={writeDay(value)}
        min={minimumDate && writeDay(minimumDate)}
        onClick={(event) => event.currentTarget.showPicker()}
        onChange={({target}) => {
          // Half a date is none, and a typed one may lie before the first.
          if (target.value && target.validity.valid) onChange(new Date(`${target.value}T00:00`));
        }}
        className="absolute inset-x-0 -inset-y-1 cursor-pointer text-base opacity-0"
        style={{colorScheme: 'light dark'}}
      />
    </PickerBox>
  );
}

/** The calendar day in the phone's time zone, as date fields write it. */
const writeDay = (date: Date) => {
  const pad = (part: number, length = 2) => String(part).padStart(length, '0');
  return `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
};
