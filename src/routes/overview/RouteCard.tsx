import {memo} from 'react';
import {Pressable, useWindowDimensions, View} from 'react-native';
import type {CamperRoute} from '@/api/apiV1/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {IconSet} from '@/ui/IconSet';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {Picture} from '@/ui/media/Picture';
import {Heading} from '@/ui/text/Heading';
import {horizontalScale} from '@/ui/theme/scale';
import {colors} from '@/ui/theme/tokens';
import {useFormatSightCount} from '../useFormatSightCount';

type Props = Pick<CamperRoute, 'id' | 'title' | 'numberOfDays' | 'numberOfSights'> &
  Partial<Pick<CamperRoute, 'coverPhoto' | 'countries'>> & {
    /** In kilometres. */
    distance: number;
    onPress: (id: number) => void;
  };

export const RouteCard = memo((props: Props) => {
  const {id, title, coverPhoto, countries = [], onPress} = props;
  return (
    <View className="rounded-[20px] bg-white tr-shadow">
      <Pressable
        role="button"
        className="overflow-hidden rounded-[20px] active:opacity-60"
        onPress={() => onPress(id)}
      >
        {coverPhoto && <CoverPhoto url={coverPhoto.url} />}
        <View className="gap-1 p-4">
          <Heading size="h5" className="font-semibold">
            {title}
          </Heading>
          <Line icon={Location}>{countries.map(({name}) => name).join(SEPARATOR)}</Line>
          <Line icon={Route}>{useRouteTotals(props)}</Line>
        </View>
      </Pressable>
    </View>
  );
});

const SEPARATOR = '  ·  ';

function CoverPhoto({url}: {url: string}) {
  const {width} = useWindowDimensions();
  const height = (width - horizontalScale(40)) / 1.5;
  return (
    <View className="w-full overflow-hidden bg-neutral92" style={{height}}>
      <Picture source={getResizeImage(url, width)} />
    </View>
  );
}

const {Location, Route} = IconSet.UISmall;

type LineProps = {icon: typeof Location; children: string};

const Line = ({icon: LineIcon, children}: LineProps) => (
  <View className="flex-row items-center gap-2">
    <LineIcon size={16} fill={colors['ui-text-secondary']} />
    <Text size="sm" color="secondary" className="shrink">
      {children}
    </Text>
  </View>
);

function useRouteTotals({distance, numberOfDays, numberOfSights}: Props) {
  const {formatMessage, formatDistance} = useIntl();
  const formatSights = useFormatSightCount();
  return formatMessage('routes.route.distanceDaysStops', {
    distance: formatDistance(distance, 0),
    days: formatMessage('routes.details.header.days', {days: numberOfDays}),
    stops: formatSights(numberOfSights),
  });
}
