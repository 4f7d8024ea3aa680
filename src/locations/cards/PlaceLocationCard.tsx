import type {ReactNode} from 'react';
import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {testProperties} from '@/ui/testProperties';
import {Countries} from '../places/countries';

/** A town, region or country, as searches and maps give it. */
export type PlaceInfo = {name?: string; subtitle?: string; countryCode?: string; type?: string};

type Props = {placeInfo?: PlaceInfo; renderFooter?: ReactNode};

/** A picked place in two lines. */
export function PlaceLocationCard({placeInfo = {}, renderFooter}: Props) {
  const {formatMessage} = useIntl();
  const {name, subtitle, countryCode} = placeInfo;
  if (!name) return null;
  const country = Countries.find(({value}) => value === countryCode?.toUpperCase());
  const countryName = country ? formatMessage(country.labelKey) : countryCode;
  const secondLine = subtitle || (countryName && `${name}, ${countryName}`);
  return (
    <View className="rounded-[20px] bg-white p-4 tr-shadow" {...testProperties('locationCard')}>
      <Text weight="semibold">{name}</Text>
      {!!secondLine && (
        <Text size="sm" color="secondary">
          {secondLine}
        </Text>
      )}
      {renderFooter}
    </View>
  );
}
