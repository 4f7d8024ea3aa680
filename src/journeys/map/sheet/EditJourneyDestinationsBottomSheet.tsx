import {useEffect, useRef, useState, type RefObject} from 'react';
import {View, type ScrollView} from 'react-native';
import {useAnimatedRef} from 'react-native-reanimated';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {MapSheet, type MapSheetHandle} from '@/ui/overlays/MapSheet';
import type {JourneyItem} from '../../data/journeyItem';
import {AddStartingPoint} from './AddStartingPoint';
import {CreateJourneyDiscoverCard} from './CreateJourneyDiscoverCard';
import {JourneyPoint} from './JourneyPoint';
import {JourneySheetFooter} from './JourneySheetFooter';
import {JourneySheetHeader} from './JourneySheetHeader';
import {AddDestination, ColumnHeader} from './listParts';

export type JourneySheetProps = {
  ref: RefObject<MapSheetHandle | null>;
  showHowItWorks: boolean;
  onDismissHowItWorks?: () => void;
  onHowItWorksPress: () => void;
  journeyItems: readonly JourneyItem[];
  /** The saved stop whose place is being replaced. */
  overnightStayDestinationId?: string;
  onOvernightStayPress?: (item: JourneyItem) => void;
  onRouteOptionsPress: () => void;
  onIncrementNights: (id: string) => void;
  onDecrementNights: (id: string) => void;
  /** Called after the traveller has confirmed it. */
  onRemoveItem: (id: string) => void;
  onReorder: (items: JourneyItem[]) => void;
  /** Saves or continues. The button is disabled until the promise settles. */
  onContinuePress: () => void | Promise<unknown>;
  distanceMeters: number | null;
  /** Opens the search for another stop. */
  handleSearchNavigation?: () => void;
  /** A saved journey is being edited, not a new one created. */
  isEditMode?: boolean;
  hasUnsavedChanges?: boolean;
  isSaving?: boolean;
};

const POSITIONS_WITH_STOPS = ['22%', '50%', '92%'] as const;
const POSITIONS_WITHOUT_STOPS = ['23%'] as const;
const LOWEST_POSITION = 0;

/** The sheet over a journey's map, with the list of its stops and their nights. */
export function EditJourneyDestinationsBottomSheet({
  ref,
  showHowItWorks,
  onDismissHowItWorks,
  onHowItWorksPress,
  onRouteOptionsPress,
  handleSearchNavigation,
  ...journey
}: JourneySheetProps) {
  const {journeyItems} = journey;
  const isEmpty = !journeyItems.length;
  const scroll = useAnimatedRef<ScrollView>();
  useReopenWhenEmptied(ref, isEmpty);
  const [position, setPosition] = useState(1);
  const {logEvent} = useAnalytics();
  const {formatMessage} = useIntl();
  const addStart = () => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_CTA_ADDSTARTINGPOINT);
    handleSearchNavigation?.();
  };
  const addDestination = () => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_ADDDESTINATION);
    handleSearchNavigation?.();
  };
  return (
    <MapSheet
      ref={ref}
      title={formatMessage('journeys.bottomSheet.yourJourney')}
      positions={isEmpty ? POSITIONS_WITHOUT_STOPS : POSITIONS_WITH_STOPS}
      fitsContent={isEmpty}
      onMove={setPosition}
      scroll={scroll}
      header={<JourneySheetHeader {...{onHowItWorksPress, onRouteOptionsPress}} />}
      footer={!isEmpty && <JourneySheetFooter {...journey} />}
    >
      {isEmpty ? (
        // Only made invisible in the lowest position, because the sheet needs its height.
        <View
          className={position === LOWEST_POSITION ? 'gap-3 px-4 pb-6 opacity-0' : 'gap-3 px-4 pb-6'}
        >
          {showHowItWorks && <CreateJourneyDiscoverCard onDismiss={onDismissHowItWorks} />}
          <AddStartingPoint onPress={addStart} />
        </View>
      ) : (
        <View className="gap-3 pb-4">
          <ColumnHeader />
          <JourneyPoint className="px-4" items={journeyItems} scrollableRef={scroll} {...journey} />
          <AddDestination onPress={addDestination} />
        </View>
      )}
    </MapSheet>
  );
}

/** After the last stop was removed, opens the sheet at the height of its new content. */
function useReopenWhenEmptied(sheet: RefObject<MapSheetHandle | null>, isEmpty: boolean) {
  const wasEmpty = useRef(isEmpty);
  useEffect(() => {
    const isEmptied = isEmpty && !wasEmpty.current;
    wasEmpty.current = isEmpty;
    if (!isEmptied) return;
    const frame = requestAnimationFrame(() => sheet.current?.present());
    return () => cancelAnimationFrame(frame);
  }, [sheet, isEmpty]);
}
