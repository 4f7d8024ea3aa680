import {useState, type Ref} from 'react';
import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import type {BottomSheetHandle} from '@/ui/overlays/BottomSheet';
import {CounterRow} from './CounterRow';
import {TravelDataSheet} from './TravelDataSheet';
import {useSheetClosing} from './useSheetClosing';
import {useSheetEvents, type AnalyticsContext} from './useSheetEvents';

type Party = {adults: number; children: number; pets: number};
type Props = {
  ref: Ref<BottomSheetHandle>;
  adults: number;
  childrenCount: number;
  pets: number;
  onAdultsChange: (count: number) => void;
  onChildrenChange: (count: number) => void;
  onPetsChange: (count: number) => void;
  analyticsContext?: AnalyticsContext;
};

/** Counts adults, children and pets. The callbacks run only when the traveller applies them. */
export function TravelPartyBottomSheet({
  ref,
  adults,
  childrenCount,
  pets,
  onAdultsChange,
  onChildrenChange,
  onPetsChange,
  analyticsContext,
}: Props) {
  const {formatMessage} = useIntl();
  const {logApply, logClose} = useSheetEvents('travelParty', analyticsContext);
  const {closeSheet, sheet, ...sheetProps} = useSheetClosing(ref, logClose);
  const apply = (party: Party) =>
    closeSheet(() => {
      logApply(party);
      onAdultsChange(party.adults);
      onChildrenChange(party.children);
      onPetsChange(party.pets);
    });
  return (
    <TravelDataSheet ref={sheet} title={formatMessage('travelParty.title')} {...sheetProps}>
      <Counters
        // If the props change while the sheet is open, remount it with the new numbers.
        key={[adults, childrenCount, pets].join()}
        initial={{adults, children: childrenCount, pets}}
        onApply={apply}
      />
    </TravelDataSheet>
  );
}

const rows = [
  {name: 'adults', label: 'travelParty.adults.other', minValue: 1},
  {name: 'children', label: 'travelParty.children.other', minValue: 0},
  {name: 'pets', label: 'travelParty.pets.other', minValue: 0},
] as const;

type CountersProps = {initial: Party; onApply: (party: Party) => void};

function Counters({initial, onApply}: CountersProps) {
  const {formatMessage} = useIntl();
  const [party, setParty] = useState(initial);
  const count =
    (name: keyof Party, by: number, minValue = 0) =>
    () =>
      setParty((latest) => ({...latest, [name]: Math.max(minValue, latest[name] + by)}));
  return (
    <>
      <View className="mt-2">
        {rows.map(({name, label, minValue}) => (
          <CounterRow
            key={name}
            label={formatMessage(label)}
            value={party[name]}
            minValue={minValue}
            onDecrement={count(name, -1, minValue)}
            onIncrement={count(name, 1)}
          />
        ))}
      </View>
      <View className="my-4 h-px bg-ui-outline" />
      <TRButton
        variant="CTA"
        iconLeading="check"
        iconSize={20}
        title={formatMessage('travelParty.apply')}
        onPress={() => onApply(party)}
      />
    </>
  );
}
