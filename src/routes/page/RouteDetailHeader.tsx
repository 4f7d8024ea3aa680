import type {ComponentType} from 'react';
import {View} from 'react-native';
import type {CamperRouteCountry} from '@/api/apiV1/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {IconSet} from '@/ui/IconSet';
import {Body} from '@/ui/text/Body';
import {Heading} from '@/ui/text/Heading';
import {colors} from '@/ui/theme/palette';
import {useFormatSightCount} from '../useFormatSightCount';

type Props = {
  title: string;
  subtitle?: string;
  /** How many sights there are. */
  stops?: number;
  /** In kilometres. */
  length?: number;
  days?: number;
  countries?: readonly CamperRouteCountry[];
};

/** The title and key figures of a route or a day. */
export function RouteDetailHeader({
  title,
  subtitle,
  stops = 0,
  length = 0,
  days,
  countries,
}: Props) {
  const {formatMessage} = useIntl();
  const formatSights = useFormatSightCount();
  return (
    <View className="gap-3 rounded-[20px] bg-white p-4">
      <Heading size="h1" className="leading-9 font-semibold text-ui-text-primary">
        {title}
      </Heading>
      {countries && (
        <Body size="lg" color="secondary">
          {countries.map(({name}) => name).join('  ·  ')}
        </Body>
      )}
      <View className="flex-row flex-wrap justify-between gap-x-3 gap-y-2">
        {!!subtitle && (
          <Body size="lg" color="secondary">
            {subtitle}
          </Body>
        )}
        <Figure icon={Route} text={formatMessage('routes.km.label', {length})} />
        {!!days && (
          <Figure icon={Location} text={formatMessage('routes.details.header.days', {days})} />
        )}
        <Figure icon={Eye} text={formatSights(stops)} />
      </View>
    </View>
  );
}

const {Route, Location, Eye} = IconSet.UISmall;

type FigureProps = {icon: ComponentType<{fill: string; size: number}>; text: string};

const Figure = ({icon: FigureIcon, text}: FigureProps) => (
  <View className="flex-row items-center gap-2">
    <FigureIcon fill={colors.ctaPrimaryButton} size={20} />
    <Body>{text}</Body>
  </View>
);
