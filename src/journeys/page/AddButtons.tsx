import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {FixedRow} from '@/ui/sorting/FixedRow';
import {useCardActions} from './CardActions';
import {useEditorNavigation} from './useEditorNavigation';

export function AddActivityButton({destinationId}: {destinationId: string}) {
  const {formatMessage} = useIntl();
  const {addActivity} = useCardActions();
  return (
    <FixedRow>
      <TRButton
        variant="secondary"
        iconLeading="ic_activity_add"
        title={formatMessage('journeys.details.addActivity')}
        className="ml-14 self-start"
        onPress={() => addActivity(destinationId)}
      />
    </FixedRow>
  );
}

export function AddDestinationButton() {
  const {formatMessage} = useIntl();
  const {editDestinations} = useEditorNavigation();
  return (
    <TRButton
      variant="utility"
      iconLeading="ic24_address"
      iconSize={26}
      title={formatMessage('journeys.details.addDestination')}
      className="self-center px-4"
      onPress={editDestinations}
    />
  );
}
