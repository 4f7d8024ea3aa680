import {useRef, useState} from 'react';
import {View, type ScrollView} from 'react-native';
import {useAnimatedRef} from 'react-native-reanimated';
import {TRButton} from '../../buttons/TRButton';
import {Text} from '../../designSystem/Text';
import {CustomModal, type CustomModalHandle} from '../../overlays/CustomModal';
import {MapSheet, type MapSheetHandle} from '../../overlays/MapSheet';
import {DragHandle} from '../../sorting/DragHandle';
import {SortableList} from '../../sorting/SortableList';

export function MapSheetExample() {
  const page = useRef<CustomModalHandle>(null);
  return (
    <>
      <TRButton variant="secondary" title="Open a map" onPress={() => page.current?.showModal()} />
      <CustomModal ref={page} aria-label="Map" containerStyle={{backgroundColor: '#dcebcf'}}>
        <Journey />
      </CustomModal>
    </>
  );
}

function Journey() {
  const sheet = useRef<MapSheetHandle>(null);
  const scroll = useAnimatedRef<ScrollView>();
  const [stops, setStops] = useState(() =>
    Array.from({length: 12}, (_, index) => `Stop ${index + 1}`),
  );
  const [position, setPosition] = useState(-1);
  return (
    <View className="flex-1">
      <View className="gap-3 px-4">
        <Text>Position of the sheet: {position}</Text>
        <TRButton variant="secondary" title="Present" onPress={() => sheet.current?.present()} />
        <TRButton variant="secondary" title="Dismiss" onPress={() => sheet.current?.dismiss()} />
      </View>
      <MapSheet
        ref={sheet}
        title="Your journey"
        positions={['22%', '50%', '75%']}
        onMove={setPosition}
        scroll={scroll}
        header={
          <Text size="xl" weight="semibold" className="px-4 pb-3">
            Your journey
          </Text>
        }
        footer={<Text className="p-4">{stops.length} destinations</Text>}
      >
        <SortableList
          items={stops}
          keyOf={(stop) => stop}
          gap={0}
          scroll={scroll}
          renderItem={(stop) => (
            <View className="flex-row items-center gap-2 bg-white px-2">
              <DragHandle label={`Move ${stop}`} />
              <Text>{stop}</Text>
            </View>
          )}
          onDrop={(_, keys) => setStops(keys)}
        />
      </MapSheet>
    </View>
  );
}
