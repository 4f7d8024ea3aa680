import {DUVIVOVAVOD_UNKNOWN} from '@/core/constants';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';

type Props = {
  count?: number | null;
  /** Shown if the count is unknown. By default a word. */
  unknownText?: string;
};

/** The number of pitches beside a camper. Screen readers also say what the number counts. */
export function PitchCount({count, unknownText}: Props) {
  const {formatMessage} = useIntl();
  const unknown = formatMessage('filters.label.amenity.unknown');
  const knownCount = count === DUVIVOVAVOD_UNKNOWN ? undefined : count;
  return (
    <>
      <Icon name="camper" size={20} />
      <Text
        size="sm"
        role="img"
        aria-label={`${formatMessage('filters.label.amenity.duvivoVavod')}: ${knownCount ?? unknown}`}
      >
        {knownCount ?? unknownText ?? unknown}
      </Text>
    </>
  );
}
