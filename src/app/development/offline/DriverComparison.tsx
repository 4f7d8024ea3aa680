import {useState} from 'react';
import {View} from 'react-native';
import type {PackageStateItem} from '@/offline/packageState';
import {parseInitialFiltersValuesFromUrlQuery} from '@/search/filterQuery';
import {Button} from '@/ui/designSystem/Button';
import {Text} from '@/ui/designSystem/Text';
import {TextInput} from '@/ui/form/TextInput';
import {Chip, Section} from '../parts';
import {compareDrivers, type DriverResult} from './compareDrivers';

/** Sends the same query to both search drivers. It is written as in a URL. */
export function DriverComparison({packages}: {packages: readonly PackageStateItem[]}) {
  const [text, setText] = useState('filters.rating=3.5');
  const [results, setResults] = useState<Record<string, DriverResult>>({});
  const [failure, setFailure] = useState('');
  const conditions = text.split('&').filter(Boolean);

  const toggle = (condition: string) => {
    const others = conditions.filter((each) => each !== condition);
    const isChosen = others.length < conditions.length;
    setText([...others, ...(isChosen ? [] : [condition])].join('&'));
  };
  const compare = async () => {
    setFailure('');
    try {
      const query = Object.fromEntries(new URLSearchParams(text));
      const filters = parseInitialFiltersValuesFromUrlQuery(query);
      const ids = packages.map(({id}) => id);
      const {online, offline} = await compareDrivers(filters, ids);
      setResults({'Search index': online, Phone: offline});
    } catch (error) {
      setFailure((error as Error).message);
    }
  };
  return (
    <Section title="Both ways to search">
      {Object.entries(examples).map(([name, condition]) => (
        <Chip
          key={name}
          isChosen={conditions.includes(condition)}
          onPress={() => toggle(condition)}
        >
          {name}
        </Chip>
      ))}
      <View className="w-full gap-4">
        <TextInput
          aria-label="Filters"
          value={text}
          onChange={setText}
          onClear={() => setText('')}
          onSubmitEditing={compare}
        />
        <Button center onPress={compare}>
          <Text color="white">Compare</Text>
        </Button>
        {!packages.length && <Text>There is no country on the phone yet.</Text>}
        {!!failure && <Text color="red-negative">{failure}</Text>}
        <View className="flex-row gap-4">
          {Object.entries(results).map(([name, {count, milliseconds, missingInOther}]) => (
            <View key={name} className="flex-1">
              <Text weight="semibold">{name}</Text>
              <Text>{`${count} sites in ${milliseconds.toFixed()} ms`}</Text>
              {missingInOther.slice(0, 10).map((site, index) => (
                <Text key={index} color="red-negative">{`only here: ${site}`}</Text>
              ))}
            </View>
          ))}
        </View>
      </View>
    </Section>
  );
}

const examples = {
  Campings: 'filters.poiType=camping',
  'Up to € 15': 'filters.price=0-15',
  'Over New Year': 'filters.price.date={"fromDate":"2030-12-28","toDate":"2031-01-03"}',
  'Dogs, no nudism': 'filters.properties=[amenity.dogsAllowed]INCLUDE,[amenity.nudism]EXCLUDE',
  'Two to six days': 'filters.maxHoursToStay=[48-72-96-120-144]',
  'Around Utrecht': 'boundingBox={"north":52.6,"west":4.5,"south":51.6,"east":5.7}',
};
