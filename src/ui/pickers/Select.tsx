import {useMemo} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {useResettableReducer} from '@/core/hooks/useResettableReducer';
import {IS_ANDROID} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import type {IconName} from '../Icon';
import {PickerBox} from './PickerBox';
import {SystemPicker} from './SystemPicker';

export type SortOption<Value> = {
  type: string;
  /** A message id, unless `isLocalized`. */
  label: string;
  isLocalized?: boolean;
  value: Value;
};

type Props<Value> = {
  items: readonly SortOption<Value>[];
  /** The type that is selected at first. When this prop changes, the new type is selected. */
  initialSort?: string;
  /** On Android, called for each choice. On iOS, called when the traveller presses "Done". */
  onChange?: (value: Value) => void;
  iconName?: IconName;
  round?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Chooses how a list is sorted, and tells analytics. For other choices, use `form/Select`. */
export function Select<Value>({
  items,
  initialSort = 'DISTANCE',
  onChange,
  iconName,
  round,
  style,
}: Props<Value>) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const [{selected}, updateChoice] = useResettableReducer(applyChange, createChoice(initialSort), [
    initialSort,
  ]);

  const choices = useMemo(
    () =>
      items.map(({type, label, isLocalized}) => ({
        key: type,
        label: isLocalized ? label : formatMessage(dynamicId(label)),
      })),
    [items, formatMessage],
  );
  const report = (type: string) => {
    const option = items.find((item) => item.type === type);
    if (option) onChange?.(option.value);
  };
  return (
    <PickerBox
      text={choices.find(({key}) => key === selected)?.label ?? ''}
      iconName={iconName}
      round={round}
      style={style}
    >
      <SystemPicker
        label={formatMessage('poi.sort.title')}
        items={choices}
        selected={selected}
        onOpen={() => {
          logEvent(ANALYTICS_EVENT.OPEN_SORT_CHANGE, {});
          updateChoice(confirmChoice);
        }}
        onPick={(type) => {
          updateChoice((choice) => {
            choice.selected = type;
          });
          if (IS_ANDROID) report(type);
        }}
        onDone={() => {
          updateChoice(confirmChoice);
          report(selected);
        }}
        onClose={() => updateChoice(resetChoice)}
      />
    </PickerBox>
  );
}

/** `selected` is the visible choice. `confirmed` returns if the iOS picker closes without "Done". */
type Choice = {selected: string; confirmed: string};
type ChoiceChange = (choice: Choice) => void;

const createChoice = (type: string): Choice => ({selected: type, confirmed: type});
const applyChange = (choice: Choice, change: ChoiceChange) => change(choice);
const confirmChoice: ChoiceChange = (choice) => {
  choice.confirmed = choice.selected;
};
const resetChoice: ChoiceChange = (choice) => {
  choice.selected = choice.confirmed;
};
