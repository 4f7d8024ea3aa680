import {useState} from 'react';
import {useIntl} from '@/i18n/IntlProvider';
import {DateField} from '../../pickers/DateField';
import {Select, type SortOption} from '../../pickers/Select';
import {Section, Example} from './parts';

export const sortOptions: SortOption<string>[] = [
  {type: 'DISTANCE', label: 'poi.sort.distance', value: 'distance'},
  {type: 'relevance', label: 'poi.sort.relevance', value: 'relevance'},
  {type: 'price', label: 'poi.sort.price', value: 'price'},
  {type: 'finished', label: 'A finished text', isLocalized: true, value: 'finished'},
];

export function Pickers() {
  const [reported, setReported] = useState('nothing yet');
  return (
    <>
      <Section title="Select">
        <Example name={`Reported: ${reported}`}>
          <Select items={sortOptions} iconName="dropdown" onChange={setReported} />
        </Example>
        <Example isSmall name="Round, narrow, another first choice">
          <Select
            round
            items={sortOptions}
            initialSort="price"
            iconName="dropdown"
            style={{width: 140}}
          />
        </Example>
        <Example isSmall name="Without an icon's name">
          <Select items={sortOptions} initialSort="finished" />
        </Example>
      </Section>
      <Section title="DateField">
        <Example name="Not before today">
          <DateExample />
        </Example>
      </Section>
    </>
  );
}

const today = new Date();

function DateExample() {
  const {formatDate, formatMessage} = useIntl();
  const [date, setDate] = useState(today);
  return (
    <DateField
      label={formatMessage('filters.label.travelingPeriod.from')}
      formattedValue={formatDate(date, {day: 'numeric', month: 'long'})}
      value={date}
      minimumDate={today}
      onChange={setDate}
      texts={{
        title: formatMessage('filters.label.travelingPeriod.picker.header'),
        cancel: formatMessage('filters.label.travelingPeriod.picker.cancel'),
        confirm: formatMessage('filters.label.travelingPeriod.picker.confirm'),
      }}
    />
  );
}
