import {useRef, useState} from 'react';
import {useWindowDimensions, View} from 'react-native';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {getPickerPosition, ReactionPicker, type PickerPosition} from './ReactionPicker';
import {nameOfReaction, REACTION_EMOJI_MAP, type ReactionCount} from './reactions';
import {useReactions, type ReactionProps} from './useReactions';
import {useSignInPrompt} from './useSignInPrompt';

/** The reactions to a journey, a stop or an activity, and the button to add one's own. */
export function JourneyReactions(props: ReactionProps) {
  const {own, counts, total, react} = useReactions(props);
  const {formatCount} = useIntl();
  const isLoggedIn = useIsLoggedIn();
  const askToSignIn = useSignInPrompt();
  const screen = useWindowDimensions();
  const bar = useRef<View>(null);
  const [place, setPlace] = useState<PickerPosition>();

  const open = () =>
    bar.current?.measureInWindow((x, y) =>
      setPlace(getPickerPosition({x, y}, counts.length, screen)),
    );
  return (
    <View
      ref={bar}
      // Otherwise Android removes this view, because it draws nothing, and it can't be measured.
      collapsable={false}
      className="flex-row items-center gap-3"
      style={pointerEventsBoxNone}
    >
      <ReactButton own={own} onPress={isLoggedIn ? open : askToSignIn} />
      <EmojiStack counts={counts} />
      {total > 0 && (
        <Text
          size="sm"
          color="secondary"
          role="img"
          aria-label={formatCount('journeys.reactions.total', total)}
        >
          {total}
        </Text>
      )}
      {place && (
        <ReactionPicker
          place={place}
          counts={counts}
          own={own}
          onClose={() => setPlace(undefined)}
          onPick={react}
        />
      )}
    </View>
  );
}

function ReactButton({own, onPress}: {own: string | null; onPress: () => void}) {
  const {formatMessage} = useIntl();
  return (
    <Touchable
      className={cn(
        'min-h-9 flex-row items-center gap-1.5 rounded-full border bg-white px-3 py-1',
        own ? 'border-brand-tr-green-a11y' : 'border-neutral90',
      )}
      onPress={onPress}
    >
      {own ? <Text>{REACTION_EMOJI_MAP[own]}</Text> : <Icon name="ic_addemoji" size={20} />}
      <Text size="sm" color={own ? 'brand-green-a11y' : 'primary'}>
        {own ? nameOfReaction(own, formatMessage) : formatMessage('journeys.reactions.react')}
      </Text>
    </Touchable>
  );
}

/** The emojis overlap, with the first one on top. */
const EmojiStack = ({counts}: {counts: readonly ReactionCount[]}) => (
  <View aria-hidden className="flex-row" style={{pointerEvents: 'none'}}>
    {counts
      .filter(({count}) => count > 0)
      .map(({type}, index) => (
        <View
          key={type}
          className="size-8 items-center justify-center rounded-full border border-neutral90 bg-white"
          style={{marginLeft: index && -10, zIndex: -index}}
        >
          <Text allowFontScaling={false}>{REACTION_EMOJI_MAP[type]}</Text>
        </View>
      ))}
  </View>
);
