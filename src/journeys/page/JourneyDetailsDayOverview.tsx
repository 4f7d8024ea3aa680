import {memo, useMemo, type RefObject} from 'react';
import {View} from 'react-native';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {useGetJourneyById} from '../data/useGetJourneyById';
import {CardActionsProvider, useJourneyCardActions} from './CardActions';
import type {Opinion} from './CardReactions';
import {buildRows, type DayOverviewRow} from './dayOverviewRows';
import {JourneyActivity} from './JourneyActivity';
import {useJourney} from './JourneyContext';
import {JourneyDestination} from './JourneyDestination';
import {DistanceBadge, Timeline} from './Timeline';

type Props = {
  dayLabels: readonly string[];
  /** Gets the view of each destination, by its place in the journey. */
  destinationRefs: RefObject<(View | null)[]>;
};

/** The journey from its first day to its last, each stop with what there is to do. */
export const JourneyDetailsDayOverview = memo(({dayLabels, destinationRefs}: Props) => {
  const {journey} = useJourney();
  const {id: journeyId = '', destinations, modifiedAt} = journey;
  const rows = useMemo(() => buildRows(destinations ?? []), [destinations]);
  const findOpinion = useOpinions(journeyId);

  const renderRow = (row: DayOverviewRow) => {
    if (row.type === 'activity') {
      const {activity, destinationId} = row;
      const opinion = findOpinion(activity);
      return <JourneyActivity key={row.key} {...{journeyId, activity, destinationId, opinion}} />;
    }
    const {destination, index} = row;
    const km = destination.distanceFromPreviousDestinationInKm;
    return (
      <View
        key={row.key}
        ref={(view) => {
          destinationRefs.current[index] = view;
        }}
        // Android drops views that draw nothing, and could not measure this one.
        collapsable={false}
        className="gap-3"
      >
        {!!km && <DistanceBadge km={km} />}
        <JourneyDestination
          {...{journeyId, destination}}
          dayLabel={dayLabels[index] ?? ''}
          opinion={findOpinion(destination)}
        />
      </View>
    );
  };
  return (
    <CardActionsProvider value={useJourneyCardActions()}>
      <Timeline>{rows.map(renderRow)}</Timeline>
      {!!modifiedAt && <LastUpdated date={modifiedAt} />}
    </CardActionsProvider>
  );
});

/** Everybody gets the same journey by its link. What this traveller has said to it stands in their own record. */
function useOpinions(journeyId: string) {
  const {journey: own} = useGetJourneyById(journeyId);
  const opinions = useMemo(() => collectOpinions(own), [own]);
  return (record: Opinion & {id?: string}) => opinions.get(record.id) ?? record;
}

const collectOpinions = ({destinations = []}: JourneyResponse = {}) =>
  new Map<string | undefined, Opinion>(
    destinations
      .flatMap((destination) => [destination, ...(destination.activities ?? [])])
      .map((record) => [record.id, record]),
  );

function LastUpdated({date}: {date: string}) {
  const {formatMessage, formatDate} = useIntl();
  return (
    <Text size="sm" color="secondary" className="text-center">
      {formatMessage('journeys.details.lastUpdated', {
        date: formatDate(date, {day: 'numeric', month: 'short', year: 'numeric'}),
      })}
    </Text>
  );
}
