import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import type {JourneyItem} from '../data/journeyItem';
import {hasSameStop} from './itemList';
import type {CurrentPick} from './usePick';

type Props = {
  pick: CurrentPick;
  journeyItems?: readonly JourneyItem[];
  onAdd: (item: JourneyItem) => void;
};

/** The button that adds the picked place. Hidden if the journey already has it. */
export function AddToJourneyButton({pick: {item, isReady}, journeyItems = [], onAdd}: Props) {
  const {formatMessage} = useIntl();
  if (item && hasSameStop(journeyItems, item)) return null;
  return (
    <TRButton
      variant="CTARounded"
      iconLeading="plus"
      title={formatMessage('journeys.create.addToJourney')}
      disabled={!isReady}
      className="mt-3"
      onPress={() => item && onAdd(item)}
    />
  );
}
