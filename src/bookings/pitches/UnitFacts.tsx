import type {ReactNode} from 'react';
import {View} from 'react-native';
import {useProfile} from '@/accounts/useProfile';
import type {RentalUnitResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {Text} from '@/ui/designSystem/Text';
import {Icon, type IconName} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

/** Size, capacity and facilities of a unit. */
export function UnitFacts({unit}: {unit: RentalUnitResponse}) {
  const {formatMessage, formatCount, formatLength} = useIntl();
  const {sizeInSquareMeter, maxOccupancy, petsAllowed, amountToilets, attributes} = unit;
  const has = (handle: string) =>
    attributes?.sharedFacilities?.some((facility) => facility.handle === handle);
  const hasWifi = has('wifi-shared');
  return (
    <View className="gap-2">
      <CamperFit />
      {!!sizeInSquareMeter && (
        <Fact icon="ic_square_meters">{`${formatLength(sizeInSquareMeter)}²`}</Fact>
      )}
      <Fact icon="myAccount">{formatCount('rental_item.max_occupancy', maxOccupancy)}</Fact>
      <Line>
        {petsAllowed > 0 ? (
          <Fact icon="facilities_pet">{formatMessage('rental_item.pets_allowed')}</Fact>
        ) : (
          <Fact icon="facilities_no_pet">{formatMessage('rental_item.pets_not_allowed')}</Fact>
        )}
        {has('children-s-play-area') && (
          <Fact icon="facilities_playGround">{formatMessage('rental_item.playground')}</Fact>
        )}
      </Line>
      {(!!amountToilets || hasWifi) && (
        <Line>
          {!!amountToilets && (
            <Fact icon="facilities_wc">{formatMessage('filters.label.amenity.toilet')}</Fact>
          )}
          {hasWifi && <Fact icon="facilities_wifi">{formatMessage('rental_item.free_wifi')}</Fact>}
        </Line>
      )}
    </View>
  );
}

/** Whether the traveller's motorhome is short enough for the site, if both lengths are known. */
function CamperFit() {
  const {formatMessage, toLowerCaseInSentence} = useIntl();
  const {length: own, brand} = useProfile().profile?.personalData.motorhome ?? {};
  const length = useLocationBySitecodeParam().poiV2?.limits?.maxCamperLength;
  if (!own || !length || length === UNLIMITED) return null;
  const camper = {
    brand: brand || toLowerCaseInSentence(formatMessage('profile.personalData.motorhome')),
    length,
  };
  return own <= length ? (
    <Fact icon="camper">{formatMessage('rental_item.suitable_camper_length', camper)}</Fact>
  ) : (
    <Fact icon="newClose" isWarning>
      {formatMessage('rental_item.not_suitable_camper_length', camper)}
    </Fact>
  );
}

const UNLIMITED = 9999;

const Line = ({children}: {children: ReactNode}) => (
  <View className="flex-row flex-wrap gap-x-6 gap-y-2">{children}</View>
);

type FactProps = {icon: IconName; isWarning?: boolean; children: string};

const Fact = ({icon, isWarning, children}: FactProps) => (
  <View className="shrink flex-row items-center gap-2">
    <Icon name={icon} size={20} fill={isWarning ? colors['ui-semantic-red-negative'] : undefined} />
    <Text size="sm" color={isWarning ? 'red-negative' : 'primary'} className="shrink">
      {children}
    </Text>
  </View>
);
