import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import type {JourneyItem} from '../data/journeyItem';
import type {CurrentPick} from '../picking/usePick';
import type {useReplacement} from './useReplacement';

type Props = {
  pick: CurrentPick;
  replacement: ReturnType<typeof useReplacement>;
  onReplace: (item: JourneyItem) => void;
};

/** The button that replaces a stop by the picked place. */
export function ReplaceStopButton({pick: {item, point, isReady}, replacement, onReplace}: Props) {
  const {formatMessage} = useIntl();
  const {target, isTaken} = replacement;
  const canReplace = isReady && !!item && !!target && !isTaken(item, !!point);
  return (
    <TRButton
      variant="CTARounded"
      title={formatMessage('journeys.details.replaceOvernightStay', {name: target?.name ?? ''})}
      isOneLine
      disabled={!canReplace}
      className="mt-3"
      onPress={() => item && onReplace(item)}
    />
  );
}
