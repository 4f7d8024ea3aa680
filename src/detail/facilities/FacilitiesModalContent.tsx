import {ScrollView, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {Text} from '@/ui/designSystem/Text';
import {FacilityItem} from './FacilityItem';
import {
  useAmenitiesList,
  useSurroundingsList,
  useTerrainList,
  type Facility,
} from './facilityLists';

/** All that is known of a site's facilities, surroundings and ground. */
export function FacilitiesModalContent() {
  const {amenities, surroundings, terrain, limitations, type} =
    useLocationBySitecodeParam().poiV1 ?? {};
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerClassName="gap-6 pb-8">
      <Group title="poi.details.amenities.title" rows={useAmenitiesList(amenities)} />
      <Group title="poi.details.surroundings.title" rows={useSurroundingsList(surroundings)} />
      <Group title="poi.details.terrain.title" rows={useTerrainList(terrain, limitations, type)} />
    </ScrollView>
  );
}

const Group = ({title, rows}: {title: MessageId; rows: Facility[]}) => (
  <View>
    <Text role="heading" size="xl" weight="semibold">
      {useIntl().formatMessage(title)}
    </Text>
    {rows.map(({label, ...row}) => (
      <FacilityItem key={`${row.title} ${label}`} {...row} rightLabel={label} />
    ))}
  </View>
);
