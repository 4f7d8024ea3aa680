import {View} from 'react-native';
import type {ReactionType} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {ClickOutside} from '@/ui/designSystem/ClickOutside';
import {Text} from '@/ui/designSystem/Text';
import {nameOfReaction, REACTION_EMOJI_MAP, type ReactionCount} from './reactions';

export type PickerPosition = {top: number; left: number; width: number};

type Props = {
  place: PickerPosition;
  counts: readonly ReactionCount[];
  own: string | null;
  onClose: () => void;
  onPick: (type: ReactionType) => void;
};

/** All reactions to choose from, just above the bar that opens them. */
export function ReactionPicker({place, counts, own, onClose, onPick}: Props) {
  const {formatMessage} = useIntl();
  return (
    <ClickOutside
      visible
      aria-label={formatMessage('journeys.reactions.react')}
      contentClassName="absolute"
      contentStyle={place}
      onClose={onClose}
    >
      <View className="flex-row justify-between rounded-full bg-white px-4 py-1.5 tr-shadow">
        {counts.map(({type, count}) => {
          const isOwn = type === own;
          return (
            <Touchable
              key={type}
              aria-label={`${nameOfReaction(type, formatMessage)}, ${count}`}
              aria-pressed={isOwn}
              accessibilityState={{selected: isOwn}}
              className={cn(
                'h-10 w-12 flex-row items-center justify-center gap-1 rounded-full border',
                isOwn ? 'border-brand-tr-green-a11y' : 'border-white',
              )}
              onPress={() => {
                onClose();
                onPick(type as ReactionType);
              }}
            >
              <Text allowFontScaling={false}>{REACTION_EMOJI_MAP[type]}</Text>
              <Text
                allowFontScaling={false}
                size="footnote"
                color={isOwn ? 'brand-green-a11y' : 'secondary'}
              >
                {count}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </ClickOutside>
  );
}

/** Above the bar at `x`, `y`, and inside the screen. */
export function getPickerPosition(
  {x, y}: {x: number; y: number},
  entryCount: number,
  screen: {width: number; height: number},
): PickerPosition {
  const width = Math.max(220, entryCount * 52 + 32);
  return {
    width,
    left: Math.min(Math.max(EDGE, x), Math.max(EDGE, screen.width - width - EDGE)),
    top: Math.min(Math.max(EDGE, y - 56), screen.height - 80),
  };
}

const EDGE = 12;
