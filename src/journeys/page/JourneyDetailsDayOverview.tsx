import {memo, useDeferredValue, useMemo, type RefObject} from 'react';
import {View, type ScrollView} from 'react-native';
import type {AnimatedRef} from 'react-native-reanimated';
import {useIsAfterFirstRender} from '@/core/hooks/useIsAfterFirstRender';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {SortableList} from '@/ui/sorting/SortableList';
import {AddActivityButton, AddDestinationButton} from './AddButtons';
import {CardActionsProvider, useJourneyCardActions} from './CardActions';
import {buildRows, findDropTarget, type DayOverviewRow} from './dayOverviewRows';
import {JourneyActivity} from './JourneyActivity';
import {useJourney} from './JourneyContext';
import {JourneyDestination} from './JourneyDestination';
import {DistanceBadge, Timeline} from './Timeline';
import {useReactionStates} from './useReactionStates';

type Props = {
  dayLabels: readonly string[];
  /** This component fills it with the view of each destination, in order. */
  destinationRefs: RefObject<(View | null)[]>;
  /** The page's scroll view. It scrolls while an activity is dragged to its edge. */
  scrollableRef: AnimatedRef<ScrollView>;
  /** The height of the header and tabs that cover the top of the page. */
  coveredTop: number;
};

/** All stops of the journey with their activities, from the first day to the last. */
export const JourneyDetailsDayOverview = memo((props: Props) => {
  const {journey, editMode: isInEditMode} = useJourney();
  // The text fields of a long journey take a moment to render. Deferred, so that the rest of the
  // page switches to edit mode at once.
  const editMode = useDeferredValue(isInEditMode) && isInEditMode;
  const {destinations, modifiedAt} = journey;
  const rows = useMemo(() => buildRows(destinations ?? [], editMode), [destinations, editMode]);
  const isFirstPaintDone = useIsAfterFirstRender();
  const actions = useJourneyCardActions();
  const renderRow = useRenderRow(props, editMode);
  return (
    <CardActionsProvider value={actions}>
      <Timeline>
        {editMode ? (
          <SortableList
            items={rows}
            keyOf={({key}) => key}
            gap={8}
            scroll={props.scrollableRef}
            coveredTop={props.coveredTop}
            getPlaceId={(key, keys) => Object.values(findDropTarget(key, keys)).join()}
            renderItem={renderRow}
            onDrop={actions.moveActivity}
          />
        ) : (
          (isFirstPaintDone ? rows : rows.slice(0, INITIAL_ROW_COUNT)).map(renderRow)
        )}
      </Timeline>
      {editMode && <AddDestinationButton />}
      {!!modifiedAt && <LastUpdated date={modifiedAt} />}
    </CardActionsProvider>
  );
});

/** The number of rows in the first render. More don't fit on the screen below the title. */
const INITIAL_ROW_COUNT = 2;

function useRenderRow({dayLabels, destinationRefs}: Props, editMode: boolean) {
  const {journey} = useJourney();
  const {id: journeyId = ''} = journey;
  const findReactionState = useReactionStates(journeyId);
  return (row: DayOverviewRow) => {
    const {key, destinationId} = row;
    if (row.type === 'add-activity') return <AddActivityButton key={key} {...{destinationId}} />;
    if (row.type === 'activity') {
      const {activity} = row;
      const reactionState = findReactionState(activity);
      return (
        <JourneyActivity
          key={key}
          {...{journeyId, activity, destinationId, reactionState, editMode}}
        />
      );
    }
    const {destination, index} = row;
    const km = destination.distanceFromPreviousDestinationInKm;
    return (
      <View
        key={key}
        ref={(view) => {
          destinationRefs.current[index] = view;
        }}
        // Otherwise Android removes this view, because it draws nothing, and it can't be measured.
        collapsable={false}
        className="gap-3 web:draw-in-sight"
      >
        {!!km && <DistanceBadge km={km} />}
        <JourneyDestination
          {...{journeyId, destination, editMode}}
          dayLabel={dayLabels[index] ?? ''}
          reactionState={findReactionState(destination)}
        />
      </View>
    );
  };
}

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
