import {useState} from 'react';
import {Pressable, useColorScheme} from 'react-native';
import DateTimePicker, {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {IS_IOS} from '@/core/platformFlags';
import {PickerBox} from './PickerBox';
import {PickerSheet} from './PickerSheet';
import type {DateFieldProps} from './types';

/** A box that opens the phone's own date picker. */
export function DateField({
  label,
  formattedValue,
  value,
  minimumDate,
  onChange,
  texts,
}: DateFieldProps) {
  /** The selected date while the iOS picker is open. */
  const [draft, setDraft] = useState<Date>();
  const theme = useColorScheme();
  const openDialog = () =>
    DateTimePickerAndroid.open({
      value,
      minimumDate,
      onChange: (event, date) => {
        if (event.type === 'set' && date) onChange(date);
      },
    });
  return (
    <PickerBox text={formattedValue} iconName="dropdown">
      <Pressable
        role="button"
        aria-label={`${label}, ${formattedValue}`}
        className="absolute inset-x-0 -inset-y-1"
        onPress={() => (IS_IOS ? setDraft(value) : openDialog())}
      />
      <PickerSheet
        visible={!!draft}
        texts={texts}
        onCancel={() => setDraft(undefined)}
        onConfirm={() => {
          setDraft(undefined);
          if (draft) onChange(draft);
        }}
      >
        {draft && (
          <DateTimePicker
            display="inline"
            themeVariant={theme === 'dark' ? 'dark' : 'light'}
            value={draft}
            minimumDate={minimumDate}
            onChange={(_, date) => date && setDraft(date)}
          />
        )}
      </PickerSheet>
    </PickerBox>
  );
}
