import {createDate, formatDatetoString} from '@/core/calendarDays';
import {PickerBox} from './PickerBox';
import type {DateFieldProps} from './types';
import {usePopupKeys} from './usePopupKeys';

/** Shows the date in a box. The browser's own date field lies over the box, invisibly. */
export function DateField({label, formattedValue, value, minimumDate, onChange}: DateFieldProps) {
  const keys = usePopupKeys();
  return (
    <PickerBox text={formattedValue} iconName="dropdown">
      <input
        {...keys}
        type="date"
        aria-label={label}
        value={formatDatetoString(value)}
        min={minimumDate && formatDatetoString(minimumDate)}
        onClick={(event) => event.currentTarget.showPicker()}
        onChange={({target}) => {
          // Ignores an incomplete date, and a typed date before `minimumDate`.
          if (target.value && target.validity.valid) onChange(createDate(target.value));
        }}
        className="absolute inset-x-0 -inset-y-1 cursor-pointer text-base opacity-0"
        style={{colorScheme: 'light dark'}}
      />
    </PickerBox>
  );
}
