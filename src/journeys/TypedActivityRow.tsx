import type {ComponentType} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {useIntl} from '@/i18n/IntlProvider';
import type {SearchScreenParams} from '@/search/searchScreenParams';
import {SearchSuggestion} from '@/search/SearchSuggestion';
import {Text} from '@/ui/designSystem/Text';
import {usePendingActivityStore} from './pendingActivity';
import {useCreateJourneyActivity} from './edit/useCreateJourneyActivity';

type Props = Pick<SearchScreenParams, 'journeyId' | 'destinationId'> & {title: string};

declare module '@/core/lazyComponents' {
  interface LazyComponents {
    typedActivityRow: ComponentType<Props>;
  }
}

/** A row of the search that adds the typed text as an activity, without a place. */
export function TypedActivityRow({title, journeyId, destinationId}: Props) {
  const navigation = useNavigation();
  const {formatMessage} = useIntl();
  const {createJourneyActivity} = useCreateJourneyActivity();
  const {setPendingActivity} = usePendingActivityStore();

  const add = useOneAtATime(async () => {
    if (!journeyId || !destinationId) return;
    const {activity} = await createJourneyActivity({journeyId, destinationId, activity: {title}});
    if (!activity) return;
    const id = activity.id ?? String(Date.now());
    setPendingActivity({destinationId, item: {id, destinationId, title}});
    // Don't go back if the user has already left this screen.
    if (navigation.isFocused()) navigation.goBack();
  });
  return (
    <SearchSuggestion icon="plus" onPress={() => void add()}>
      <Text weight="medium">‘{title}’</Text>
      <Text size="sm" color="secondary">
        {formatMessage('journeys.details.addActivity')}
      </Text>
    </SearchSuggestion>
  );
}
