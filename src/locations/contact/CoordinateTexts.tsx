import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {copyText} from '@/ui/copyText';
import {Text} from '@/ui/designSystem/Text';
import {formatDmsCoordinates, toDms} from './formatDmsCoordinates';

type CoordinateFormat = 'degrees' | 'decimal';
type Props = {lat: number; lon: number; onCopy?: (format: CoordinateFormat) => void};

/** Coordinates in degrees and in decimals. Each form is copied when tapped. */
export function CoordinateTexts({lat, lon, onCopy}: Props) {
  const {formatMessage} = useIntl();
  const textsByFormat: Record<CoordinateFormat, string[]> = {
    degrees: [toDms(lat, 'NS'), toDms(lon, 'EW')].map(formatDmsCoordinates),
    decimal: [`${lat}`, `${lon}`],
  };
  const copy = (format: CoordinateFormat) => {
    onCopy?.(format);
    void copyText(
      textsByFormat[format].join(', '),
      formatMessage('toasts.coordinateCopy'),
      'bottom',
    );
  };
  return (
    <View className="flex-row flex-wrap justify-between gap-x-4 gap-y-1">
      {(['degrees', 'decimal'] as const).map((format) => (
        <Touchable key={format} onPress={() => copy(format)}>
          {textsByFormat[format].map((text, axis) => (
            <Text
              key={axis}
              size="sm"
              color="secondary"
              className={format === 'decimal' ? 'text-right' : ''}
            >
              {text}
            </Text>
          ))}
        </Touchable>
      ))}
    </View>
  );
}
