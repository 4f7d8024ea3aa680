import type {ReactNode} from 'react';
import {Pressable, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useProfile} from '@/accounts/useProfile';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TRButton} from '@/ui/buttons/TRButton';
import {Avatar} from '@/ui/cards/Avatar';
import {Text} from '@/ui/designSystem/Text';
import {Icon, type IconName} from '@/ui/Icon';
import {Heading} from '@/ui/text/Heading';
import {colors} from '@/ui/theme/tokens';
import {JourneyReactions} from '../cards/JourneyReactions';
import {useJourneyTotals} from '../cards/useJourneyTotals';
import {useGetMeJourneys} from '../data/useGetMeJourneys';
import {useJourney} from './JourneyContext';
import {toEventData} from './toEventData';
import {useCopyWithConfirmation} from './useCopyWithConfirmation';

/** The name and facts of the journey, with the buttons that this user may use. */
export function JourneyDetailsIntro() {
  const {journey} = useJourney();
  const {name, countries = [], destinations = [], author, tags = [], isPublic = false} = journey;
  const {id: userId} = useProfile().profile ?? {};
  const isAuthor = !!userId && userId === author?.userId;
  const totals = useJourneyTotals({...journey, numberOfDestinations: destinations.length});
  return (
    <View className="gap-3 rounded-[20px] bg-white p-4">
      <Heading size="h4" className="leading-7 font-semibold text-ui-text-primary">
        {name}
      </Heading>
      {destinations.length > 0 && <Fact icon="ic24_address">{countries.join(', ')}</Fact>}
      <Fact icon="routes">{totals}</Fact>
      {!!author?.displayName && (
        <Author username={author.displayName} picture={author.profilePhotoUrl} />
      )}
      {(isAuthor || isPublic) && <Reactions journey={journey} />}
      {tags.length > 0 && (
        <View className="flex-row flex-wrap gap-2">
          {tags.map((tag) => (
            <Text
              key={tag.id}
              size="sm"
              weight="medium"
              color="ui-secondary"
              className="rounded-full bg-ui-surface-container px-3 py-1"
            >
              {tag.name}
            </Text>
          ))}
        </View>
      )}
      {isAuthor && <EditButton />}
      {!isPublic && <PrivateNote />}
      {isPublic && !!userId && !isAuthor && <CopyButton />}
    </View>
  );
}

const Fact = ({icon, children}: {icon: IconName; children: ReactNode}) => (
  <View className="flex-row items-center gap-2">
    <Icon name={icon} size={18} fill={colors['ui-text-secondary']} />
    <Text size="sm" className="shrink">
      {children}
    </Text>
  </View>
);

function Author({username, picture}: {username: string; picture?: string | null}) {
  const {formatMessage} = useIntl();
  const {navigate} = useNavigation();
  return (
    <Pressable
      role="link"
      hitSlop={10}
      className="flex-row items-center gap-2 self-start active:opacity-70 web:before:absolute web:before:-inset-2.5"
      onPress={() => navigate(SCREENS.publicProfile, {username})}
    >
      <Avatar size="xs" label={username} imageSrc={picture ?? undefined} />
      <Text size="sm" color="secondary" className="shrink">
        {formatMessage('journeys.details.byAuthor', {author: username})}
      </Text>
    </Pressable>
  );
}

function Reactions({journey}: {journey: JourneyResponse}) {
  const {id = '', stats} = journey;
  const {logEvent} = useAnalytics();
  const {getJourneyReaction} = useGetMeJourneys();
  return (
    <JourneyReactions
      journeyId={id}
      reactions={stats?.reactions}
      userReaction={getJourneyReaction(id)}
      onReactPress={() =>
        logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_REACT, {
          ...toEventData(journey),
          elementType: 'journey',
        })
      }
    />
  );
}

function EditButton() {
  const {editMode, setEditMode} = useJourney();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  if (editMode) return null;
  return (
    <TRButton
      variant="secondary"
      iconLeading="ic24_edit"
      iconSize={20}
      title={formatMessage('journeys.details.editJourney')}
      onPress={() => {
        setEditMode(true);
        logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_EDIT);
      }}
    />
  );
}

function CopyButton() {
  const {formatMessage} = useIntl();
  const {askToCopy, isCopying} = useCopyWithConfirmation();
  return (
    <TRButton
      variant="secondary"
      iconLeading="copy"
      iconSize={20}
      title={formatMessage('journeys.details.copyJourney')}
      isBusy={isCopying}
      onPress={askToCopy}
    />
  );
}

function PrivateNote() {
  const {formatMessage} = useIntl();
  return <Fact icon="ic_lock">{formatMessage('journeys.details.privateJourney')}</Fact>;
}
