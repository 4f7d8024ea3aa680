import {memo} from 'react';
import {Pressable, View} from 'react-native';
import type {ActivityResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {DragHandle} from '@/ui/sorting/DragHandle';
import {useCardActions} from './CardActions';
import {CardBody} from './CardBody';
import {CardReactions, type ReactionState} from './CardReactions';

type Props = {
  journeyId: string;
  activity: ActivityResponse;
  destinationId: string;
  reactionState: ReactionState;
  editMode: boolean;
};

/** The card of an activity. In edit mode, the author can drag it to another place. */
export const JourneyActivity = memo((props: Props) => {
  const {journeyId, activity, destinationId, reactionState, editMode} = props;
  const {formatMessage} = useIntl();
  return (
    <View className="flex-row gap-3 web:draw-in-sight">
      {editMode ? (
        <DragHandle
          label={`${formatMessage('journeys.details.reorderActivity')}: ${activity.title}`}
          className="rounded-[14px] bg-white tr-shadow-xs"
        />
      ) : (
        <View className="w-11" />
      )}
      <View className="flex-1 gap-3 rounded-[20px] bg-white p-4">
        <View className="flex-row items-center gap-3">
          <View className="flex-1">
            <Text size="sm" color="secondary">
              {formatMessage('journeys.details.activityLabel')}
            </Text>
            <Heading size="md">{activity.title}</Heading>
          </View>
          {editMode && <DeleteButton activity={activity} />}
        </View>
        <CardBody card={{elementType: 'activity', record: activity}} editMode={editMode} />
        {!editMode && (
          <CardReactions
            elementType="activity"
            journeyId={journeyId}
            destinationId={destinationId}
            activityId={activity.id}
            reactionState={reactionState}
          />
        )}
      </View>
    </View>
  );
});

function DeleteButton({activity: {id, title}}: {activity: ActivityResponse}) {
  const {formatMessage} = useIntl();
  const {deleteActivity} = useCardActions();
  return (
    <Pressable
      role="button"
      aria-label={`${formatMessage('general.button.delete')}: ${title}`}
      className="-m-2.5 size-11 items-center justify-center active:opacity-70"
      onPress={() => id && deleteActivity(id)}
    >
      <Icon name="facilities_trash" size={22} />
    </Pressable>
  );
}
