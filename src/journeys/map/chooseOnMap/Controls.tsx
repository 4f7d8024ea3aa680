import {useState, type ReactNode} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIntl} from '@/i18n/IntlProvider';
import {besideCloseButton} from '@/map/CardOverMap';
import {USER_ZOOM_LEVEL} from '@/map/geometry';
import {useMapStore} from '@/map/MapContext';
import {Options} from '@/map/Options';
import {useUserPosition} from '@/map/position';
import {RoundButton} from '@/map/RoundButton';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TransitionView} from '@/ui/TransitionView';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';

type Props = {
  isForJourney: boolean;
  /** The height of the card below the buttons, with its close button. Undefined without a card. */
  cardHeight?: number;
  /** Shown between the buttons. */
  children: ReactNode;
};

/** The buttons over the bottom of the map: one shows the user's position, one the map styles. */
export function Controls({isForJourney, cardHeight, children}: Props) {
  const {formatMessage} = useIntl();
  const {bottom} = useSafeAreaInsets();
  const {logEvent} = useAnalytics();
  const map = useMapStore();
  const {position} = useUserPosition();
  const [hasOptions, setHasOptions] = useState(false);
  const goToUser = () => {
    if (!position) return;
    if (isForJourney) logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_SEARCH_CURRENTLOCATION);
    const request = {coordinate: position, zoomLevel: USER_ZOOM_LEVEL, animated: true};
    map.getState().setZoomToCoordinate(request);
  };
  return (
    <TransitionView
      className="absolute inset-x-0 gap-3 px-4"
      style={[
        pointerEventsBoxNone,
        {bottom: bottom + 16},
        cardHeight !== undefined && besideCloseButton(cardHeight, 40),
      ]}
    >
      {hasOptions && (
        <View className="self-end">
          <Options onClose={() => setHasOptions(false)} />
        </View>
      )}
      <View
        className="min-h-12 flex-row items-center justify-between gap-3"
        style={[pointerEventsBoxNone, cardHeight !== undefined && clearOfCloseButton]}
      >
        <RoundButton
          icon="locationArrow"
          label={formatMessage('app.search.currentlocation')}
          onPress={goToUser}
        />
        {children}
        <RoundButton
          icon="layers"
          label={formatMessage('app.search.viewmode.title')}
          onPress={() => setHasOptions(!hasOptions)}
        />
      </View>
    </TransitionView>
  );
}

const clearOfCloseButton = {paddingRight: 48};
