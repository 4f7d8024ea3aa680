import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {TravelDataInputs, type TravelData} from '../TravelDataInputs';

export type Stay = Pick<TravelData, 'startDate' | 'endDate' | 'adults' | 'children' | 'pets'>;
type Props = {stay: Stay; onChange: (change: Partial<Stay>) => void; onApply: () => void};

/** Edits a draft of the stay. The pitches are requested again only when the draft is applied. */
export function DatePersonsFilterCard({stay, onChange, onApply}: Props) {
  const {formatMessage} = useIntl();
  return (
    <>
      <TravelDataInputs
        messagePrefix="poi_booking"
        travelData={{
          ...stay,
          setStartDate: (startDate) => onChange({startDate}),
          setEndDate: (endDate) => onChange({endDate}),
          setAdults: (adults) => onChange({adults}),
          setChildren: (children) => onChange({children}),
          setPets: (pets) => onChange({pets}),
        }}
      />
      <View className="border-t border-ui-outline p-4">
        <TRButton
          variant="CTA"
          iconLeading="check"
          iconSize={20}
          title={formatMessage('poi_booking.apply')}
          onPress={onApply}
        />
      </View>
    </>
  );
}
