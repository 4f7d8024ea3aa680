import type {ReactNode} from 'react';
import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {Text} from '@/ui/designSystem/Text';
import {Icon, type IconName} from '@/ui/Icon';

/** Shows its children between markers for the start and the end of the journey. */
export const Timeline = ({children}: {children: ReactNode}) => (
  <View className="gap-3">
    <DashedLine />
    <Marker icon="ic_start_location" iconSize={24} label="journeys.details.startingPoint" />
    {children}
    <Marker icon="ic_route_end" iconSize={20} label="journeys.details.endPoint" />
  </View>
);

/** Phones can't draw a dashed border on only one side, so this shows one side of a dashed box. */
const DashedLine = () => (
  <View aria-hidden className="absolute top-11 bottom-11 left-[21px] w-0.5 overflow-hidden">
    <View className="h-full w-3 border-2 border-dashed border-brand-tr-pinegreen/30" />
  </View>
);

type MarkerProps = {icon: IconName; iconSize: number; label: MessageId};

const Marker = ({icon, iconSize, label}: MarkerProps) => (
  <View className="flex-row items-center gap-3">
    <View className="size-11 items-center justify-center rounded-full border border-neutral90 bg-white">
      <Icon name={icon} size={iconSize} />
    </View>
    <Text size="sm" color="secondary" className="shrink">
      {useIntl().formatMessage(label)}
    </Text>
  </View>
);

/** The distance from the previous stop. */
export const DistanceBadge = ({km}: {km: number}) => (
  <Text
    size="sm"
    color="secondary"
    className="self-start rounded-full border border-neutral90 bg-white px-2.5 py-0.5"
  >
    {useIntl().formatNumber(km)} km
  </Text>
);
