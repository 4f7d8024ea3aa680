import {useState} from 'react';
import {TextInput, View, type ScrollView} from 'react-native';
import {useAnimatedRef} from 'react-native-reanimated';
import {keyboard} from '@/platform/keyboard';
import {Text} from '../../designSystem/Text';
import {DragHandle} from '../../sorting/DragHandle';
import {FixedRow} from '../../sorting/FixedRow';
import {SortableList} from '../../sorting/SortableList';
import {Section, Example} from './parts';

const ADD = 'Add a destination';

export function Sorting() {
  const page = useAnimatedRef<ScrollView>();
  const [stops, setStops] = useState(() =>
    Array.from({length: 12}, (_, index) => `Destination ${index + 1}`),
  );
  const [moved, setMoved] = useState('nothing');
  return (
    <Section title="SortableList">
      <Example name="DragHandle, FixedRow as the last">
        <Text size="sm">Moved: {moved}</Text>
        <keyboard.ScrollView
          ref={page}
          nestedScrollEnabled
          className="h-96 rounded-[20px] bg-white"
        >
          <SortableList
            items={[...stops, ADD]}
            keyOf={(stop) => stop}
            gap={0}
            scroll={page}
            renderItem={(stop) => (stop === ADD ? <LastRow /> : <Stop name={stop} />)}
            onDrop={(key, keys) => {
              setMoved(key);
              setStops(keys.filter((stop) => stop !== ADD));
            }}
          />
        </keyboard.ScrollView>
      </Example>
    </Section>
  );
}

const Stop = ({name}: {name: string}) => (
  <View className="flex-row items-center gap-2 bg-white p-2">
    <DragHandle label={`Move ${name}`} />
    <Text className="flex-1">{name}</Text>
    <TextInput
      aria-label={`Note on ${name}`}
      placeholder="A note"
      className="h-11 w-28 rounded-md border border-ui-outline px-3 font-radioCanada"
    />
  </View>
);

const LastRow = () => (
  <FixedRow>
    <Text color="textlink" weight="semibold" className="p-4 text-center">
      {ADD}
    </Text>
  </FixedRow>
);
