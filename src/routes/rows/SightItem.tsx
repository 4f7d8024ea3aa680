import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Body} from '@/ui/text/Body';
import {AreaTeaser} from './AreaTeaser';

type Props = {
  name: string;
  subtitle?: string | null;
  /** Without it, no day is shown. */
  dayNumber?: number;
  thumbnailUrl?: string;
  handlePress: () => void;
};

/** A sight in a list, with the day of the route that it belongs to. */
export function SightItem({name, subtitle, dayNumber, thumbnailUrl, handlePress}: Props) {
  const {formatMessage} = useIntl();
  return (
    <Touchable onPress={handlePress}>
      <AreaTeaser
        direction="horizontal"
        title={name}
        subtitle={subtitle || formatMessage('routes.unknown.subtitle')}
        thumbnailUrl={thumbnailUrl}
        renderEndContent={() =>
          dayNumber !== undefined && (
            <Body size="sm" color="secondary">
              {formatMessage('routes.details.tabs.details.day-item.number', {number: dayNumber})}
            </Body>
          )
        }
      />
    </Touchable>
  );
}
