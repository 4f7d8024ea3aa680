import {memo} from 'react';
import {View} from 'react-native';
import {MapPin} from '@/platform/map';
import type {Coordinate} from '@/map/mapState';
import type {JourneyItem} from '../data/journeyItem';
import {JourneyPin} from './JourneyPin';

type Props = {
  item: JourneyItem & Coordinate;
  /** The index among the stops on the map, starting at 0. */
  index: number;
  /** Takes presses, so that they don't reach the map. */
  clickable?: boolean;
  showIndexBadge?: boolean;
  highlighted?: boolean;
};

/** One stop of a journey on the map. Doesn't re-render if only its nights or name have changed. */
export const JourneyMarker = memo(
  ({item, index, clickable = true, showIndexBadge = true, highlighted = false}: Props) => (
    <MapPin
      id={`journey-${item.id}`}
      at={[item.longitude, item.latitude]}
      anchor="bottom"
      rank={LOWEST_RANK + index}
      onPress={clickable ? ignore : undefined}
    >
      <View className="w-[55px]">
        <JourneyPin
          item={item}
          size={46}
          number={showIndexBadge ? index + 1 : undefined}
          isHighlighted={highlighted}
        />
      </View>
    </MapPin>
  ),
  (before, after) =>
    comparedItemFields.every((field) => before.item[field] === after.item[field]) &&
    comparedProps.every((place) => before[place] === after[place]),
);

const LOWEST_RANK = 200;
const ignore = () => {};

const comparedItemFields = ['id', 'latitude', 'longitude', 'pinIcon', 'sitecode'] as const;
const comparedProps = ['index', 'highlighted', 'showIndexBadge'] as const;
