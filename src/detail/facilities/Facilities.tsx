import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';
import {FacilityItem} from './FacilityItem';
import {useAmenitiesList} from './facilityLists';

/** The first few things that a site offers. */
export function Facilities({handleMoreInfoButtonPress}: {handleMoreInfoButtonPress: () => void}) {
  const {formatMessage} = useIntl();
  const {poiV1} = useLocationBySitecodeParam();
  const amenities = useAmenitiesList(poiV1?.amenities).slice(0, 4);
  return (
    <View className="rounded-[20px] bg-white p-4">
      <Text role="heading" size="xl" weight="semibold">
        {formatMessage('poi.details.amenities.title')}
      </Text>
      <View className="mt-2 mb-4">
        {amenities.map(({label, ...amenity}) => (
          <FacilityItem key={amenity.title} {...amenity} rightLabel={label} hasUnderline />
        ))}
      </View>
      <TRButton
        variant="secondary"
        title={formatMessage('poi.details.amenities.more.info')}
        onPress={handleMoreInfoButtonPress}
      />
    </View>
  );
}
