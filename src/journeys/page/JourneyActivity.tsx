import {memo} from 'react';
import {View} from 'react-native';
import type {ActivityResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {CardBody} from './CardBody';
import {CardReactions, type Opinion} from './CardReactions';

type Props = {
  journeyId: string;
  activity: ActivityResponse;
  destinationId: string;
  opinion: Opinion;
};

/** Something to do near a stop. */
export const JourneyActivity = memo(({journeyId, activity, destinationId, opinion}: Props) => (
  <View className="ml-14 gap-3 rounded-[20px] bg-white p-4">
    <View>
      <Text size="sm" color="secondary">
        {useIntl().formatMessage('journeys.details.activityLabel')}
      </Text>
      <Heading size="md">{activity.title}</Heading>
    </View>
    <CardBody elementType="activity" record={activity} />
    <CardReactions
      elementType="activity"
      journeyId={journeyId}
      destinationId={destinationId}
      activityId={activity.id}
      opinion={opinion}
    />
  </View>
));
