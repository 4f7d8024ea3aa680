import {memo} from 'react';
import {Pressable, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {DestinationResponse} from '@/api/apiV2/types.gen';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {TRButton} from '@/ui/buttons/TRButton';
import {StarRating} from '@/ui/cards/Rating';
import {Text} from '@/ui/designSystem/Text';
import {Heading} from '@/ui/text/Heading';
import {useCardActions} from './CardActions';
import {CardBody} from './CardBody';
import {CardReactions, type ReactionState} from './CardReactions';

type Props = {
  journeyId: string;
  destination: DestinationResponse;
  dayLabel: string;
  reactionState: ReactionState;
  editMode: boolean;
};

/** The card of a stop: its place, the author's text and photos, and the reactions. */
export const JourneyDestination = memo((props: Props) => {
  const {journeyId, destination, dayLabel, reactionState, editMode} = props;
  return (
    <View className="gap-3 rounded-[20px] bg-white p-4">
      <View className="gap-0.5">
        <Text size="sm" weight="semibold" color="brand-green-a11y">
          {dayLabel}
        </Text>
        <Title destination={destination} />
      </View>
      <CardBody card={{elementType: 'destination', record: destination}} editMode={editMode}>
        <OvernightStayButton destination={destination} />
      </CardBody>
      {!editMode && (
        <CardReactions
          elementType="destination"
          journeyId={journeyId}
          destinationId={destination.id}
          reactionState={reactionState}
        />
      )}
    </View>
  );
});

/** If the stop is a site, a press opens the site's page. */
function Title({destination}: {destination: DestinationResponse}) {
  const {title, city, country, sitecode, locationDetails} = destination;
  const {navigate} = useNavigation();
  const rating = sitecode && locationDetails?.rating;
  const source = DetailPageContainerSource.journeyDetails;
  return (
    <Pressable
      role={sitecode ? 'link' : undefined}
      disabled={!sitecode}
      className="flex-row items-center gap-3 active:opacity-70"
      onPress={() => sitecode && navigate(SCREENS.poiDetails, {sitecode, source})}
    >
      <View className="flex-1">
        <Heading size="h6" className="leading-6 font-semibold text-ui-text-primary">
          {title}
        </Heading>
        <Text size="sm" color="secondary">
          {[city, country].filter(Boolean).join(', ') || title}
        </Text>
      </View>
      {!!rating && <StarRating rating={Number(rating.toFixed(1))} />}
    </Pressable>
  );
}

/** Opens the stops editor, where the author can pick another site for this stop. */
function OvernightStayButton({destination}: {destination: DestinationResponse}) {
  const {formatMessage} = useIntl();
  const {replaceOvernightStay} = useCardActions();
  const hasSite = !!destination.sitecode;
  return (
    <TRButton
      variant="utility"
      className="pl-4"
      title={formatMessage(
        hasSite ? 'journeys.details.replaceOvernightStayButton' : 'journeys.details.overnightStay',
      )}
      iconTrailing={hasSite ? 'refresh' : 'plus'}
      iconSize={18}
      onPress={() => replaceOvernightStay(destination)}
    />
  );
}
