import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import type {JourneyLength} from '../../data/journeyFiltersStore';
import {Chip} from './Chip';

type Props = {
  selectedOptions: readonly JourneyLength[];
  onToggle: (option: JourneyLength) => void;
};

export const TravelDistanceFilter = (props: Props) => (
  <OptionRow
    {...props}
    options={[
      {id: 'short', label: 'journeys.filters.distance.short', range: '< 250 km'},
      {id: 'medium', label: 'journeys.filters.distance.medium', range: '250 - 750 km'},
      {id: 'long', label: 'journeys.filters.distance.long', range: '750 km +'},
    ]}
  />
);

export const TravelDurationFilter = (props: Props) => (
  <OptionRow
    {...props}
    options={[
      {id: 'short', label: 'journeys.filters.duration.short'},
      {id: 'medium', label: 'journeys.filters.duration.medium'},
      {id: 'long', label: 'journeys.filters.duration.long'},
    ]}
  />
);

type Option = {id: JourneyLength; label: MessageId; range?: string};

function OptionRow({options, selectedOptions, onToggle}: Props & {options: readonly Option[]}) {
  const {formatMessage} = useIntl();
  return (
    <View className="flex-row gap-2">
      {options.map(({id, label, range}) => (
        <Chip
          key={id}
          label={formatMessage(label)}
          secondLine={range}
          isSelected={selectedOptions.includes(id)}
          className="flex-1 flex-col gap-0 rounded-xl px-1"
          onPress={() => onToggle(id)}
        />
      ))}
    </View>
  );
}
