import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {copyText} from '@/ui/copyText';
import {Text} from '@/ui/designSystem/Text';
import {formatDmsCoordinates, toDms} from './formatDmsCoordinates';

type Form = 'degrees' | 'decimal';
type Props = {lat: number; lon: number; onCopy?: (form: Form) => void};

/** Coordinates in degrees and in decimals. Each form is copied when tapped. */
export function CoordinateTexts({lat, lon, onCopy}: Props) {
  const {formatMessage} = useIntl();
  const forms: Record<Form, string[]> = {
    degrees: [toDms(lat, 'NS'), toDms(lon, 'EW')].map(formatDmsCoordinates),
    decimal: [`${lat}`, `${lon}`],
  };
  const copy = (form: Form) => {
    onCopy?.(form);
    void copyText(forms[form].join(', '), formatMessage('toasts.coordinateCopy'), 'bottom');
  };
  return (
    <View className="flex-row flex-wrap justify-between gap-x-4 gap-y-1">
      {(['degrees', 'decimal'] as const).map((form) => (
        <Touchable key={form} onPress={() => copy(form)}>
          {forms[form].map((text, axis) => (
            <Text
              key={axis}
              size="sm"
              color="secondary"
              className={form === 'decimal' ? 'text-right' : ''}
            >
              {text}
            </Text>
          ))}
        </Touchable>
      ))}
    </View>
  );
}
