import {memo} from 'react';
import {Pressable, useWindowDimensions, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {JourneyHit} from '@/api/journeysSearch/types.gen';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {HeartButton} from '@/ui/buttons/HeartButton';
import {Avatar} from '@/ui/cards/Avatar';
import {Text} from '@/ui/designSystem/Text';
import {IconSet} from '@/ui/IconSet';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {Picture} from '@/ui/media/Picture';
import {testProperties} from '@/ui/testProperties';
import {Heading} from '@/ui/text/Heading';
import {horizontalScale} from '@/ui/theme/scale';
import {colors} from '@/ui/theme/tokens';
import {useGetMeJourneys} from '../data/useGetMeJourneys';
import {JourneyFavoriteButton} from './JourneyFavoriteButton';
import {JourneyReactions} from './JourneyReactions';
import {useJourneyTotals} from './useJourneyTotals';

type Props = Partial<JourneyHit> & {
  /** As wide as the list. By default the card is narrower, so that a part of the next one shows. */
  fullWidth?: boolean;
  /** Called once the journey has become a favourite. */
  onFavoritePress?: () => void;
  /** Called once a reaction has been set. */
  onReactPress?: () => void;
};

/** The card of a journey in a list. Opens the journey's page. */
export const JourneyCard = memo((props: Props) => {
  const {id, permalink, stats, fullWidth, onFavoritePress, onReactPress} = props;
  const {navigate} = useNavigation();
  const cardWidth = useCardWidth();
  const {isJourneyFavorited, getJourneyReaction} = useGetMeJourneys();
  return (
    <View
      className="rounded-[20px] bg-white tr-shadow"
      style={!fullWidth && {width: cardWidth}}
      {...testProperties('journeyCard')}
    >
      <Pressable
        role="button"
        disabled={!permalink}
        // Leaves room for the reactions, which are outside of this button: buttons can't be nested.
        className="overflow-hidden rounded-[20px] pb-[52px] active:opacity-70"
        onPress={() => navigate(SCREENS.journeyDetails, {permalink, journeyId: id})}
      >
        <Cover {...props} />
        <Facts {...props} />
      </Pressable>
      <View className="absolute top-3 right-3">
        {id ? (
          <JourneyFavoriteButton
            journeyId={id}
            initialFavoriteCount={stats?.totalFavorites}
            initialFavorited={isJourneyFavorited(id)}
            onFavoritePress={onFavoritePress}
          />
        ) : (
          <View aria-hidden style={{pointerEvents: 'none'}}>
            <HeartButton count={0} onPress={() => {}} />
          </View>
        )}
      </View>
      <View className="-mt-[52px] px-4 pb-4" style={pointerEventsBoxNone}>
        <JourneyReactions
          journeyId={id ?? ''}
          reactions={stats}
          userReaction={id ? getJourneyReaction(id) : null}
          onReactPress={onReactPress}
        />
      </View>
    </View>
  );
});

/** The width of a card in a horizontal list. */
export const useCardWidth = () => useWindowDimensions().width - horizontalScale(40);

function Cover({coverPhotoUrl, routePhotoUrl}: Props) {
  const {width} = useWindowDimensions();
  return (
    <View className="aspect-[3/2] w-full bg-neutral92">
      <Picture source={getResizeImage(coverPhotoUrl, width)} />
      {routePhotoUrl && (
        <View className="absolute right-3 bottom-3 size-[60px] overflow-hidden rounded-xl border-2 border-white bg-white">
          <Picture source={getResizeImage(routePhotoUrl, 60)} />
        </View>
      )}
    </View>
  );
}

function Facts({name, countries = [], author, ...journey}: Props) {
  const {formatMessage} = useIntl();
  return (
    <View className="gap-1.5 px-4 pt-4 pb-3">
      <Heading size="h5" numberOfLines={1} className="font-semibold">
        {name}
      </Heading>
      <Line icon={Location}>{countries.join(', ')}</Line>
      <Line icon={Route}>{useJourneyTotals(journey)}</Line>
      {!!author?.userName && (
        <View className="flex-row items-center gap-2">
          <Avatar size="xs" label={author.userName} imageSrc={author.profilePictureBasePath} />
          <Text size="sm" color="secondary" numberOfLines={1} className="shrink">
            {formatMessage('journeys.details.byAuthor', {author: author.userName})}
          </Text>
        </View>
      )}
    </View>
  );
}

const {Location, Route} = IconSet.UISmall;

const Line = ({icon: LineIcon, children}: {icon: typeof Location; children: string}) => (
  <View className="flex-row items-center gap-2">
    <LineIcon fill={colors['ui-text-secondary']} />
    <Text size="sm" numberOfLines={1} className="shrink">
      {children}
    </Text>
  </View>
);
