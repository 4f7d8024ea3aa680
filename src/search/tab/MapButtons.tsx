import {useState} from 'react';
import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {besideCloseButton} from '@/map/CardOverMap';
import {USER_ZOOM_LEVEL} from '@/map/geometry';
import {useMapStore, useSelectedMarker} from '@/map/MapContext';
import {Options} from '@/map/Options';
import {useUserLocationPermission, useUserPosition} from '@/map/position';
import {RoundButton} from '@/map/RoundButton';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TransitionView} from '@/ui/TransitionView';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {toast} from '@/ui/toast';

type Props = {
  markUserInteraction: () => void;
  /** The height of the selected site's card, with its close button. */
  cardHeight: number;
};

/** The buttons at the lower left of the map: go to my position, add a site, change map style. */
export function MapButtons({markUserInteraction, cardHeight}: Props) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const navigation = useNavigation();
  const map = useMapStore();
  const {mode} = useNetworkInfo();
  const {position} = useUserPosition();
  const askForPermission = useAskForPermission();
  const {selectedMarkerId} = useSelectedMarker();
  const mapOptions = useMapOptions();
  return (
    <TransitionView
      className="absolute bottom-0 left-0 gap-3 p-4 pb-7"
      style={[pointerEventsBoxNone, Boolean(selectedMarkerId) && besideCloseButton(cardHeight, 50)]}
    >
      {mapOptions.isOpen && (
        <Options
          onClose={mapOptions.toggle}
          onChoose={(mapStyle) => logEvent(ANALYTICS_EVENT.SEARCH_MAP_CHANGE_MAP_STYLE, {mapStyle})}
        />
      )}
      <View className="flex-row gap-3">
        <RoundButton
          icon="locationArrow"
          testId="userPositionButton"
          label={formatMessage('app.search.currentlocation')}
          onPress={() => {
            logEvent(ANALYTICS_EVENT.SEARCH_MAP_ZOOM_TO_USER_LOCATION);
            if (!position) return askForPermission();
            markUserInteraction();
            map.getState().setZoomToCoordinate({
              coordinate: position,
              zoomLevel: USER_ZOOM_LEVEL,
              animated: true,
            });
            return undefined;
          }}
        />
        {mode === NetworkMode.ONLINE && (
          <RoundButton
            icon="plus"
            label={formatMessage('add.flow.list.new.location')}
            onPress={() => {
              logEvent(ANALYTICS_EVENT.ADDNEWLOCATION_MAP);
              navigation.navigate(NAVIGATORS.menu, {screen: SCREENS.addLocation});
            }}
          />
        )}
        <RoundButton
          icon={mode === NetworkMode.OFFLINE ? 'offline' : 'layers'}
          label={formatMessage('app.search.viewmode.title')}
          onPress={mapOptions.toggle}
        />
      </View>
    </TransitionView>
  );
}

/** Asks again, since the traveller may have refused the permission before. */
function useAskForPermission() {
  const {formatMessage} = useIntl();
  const {doRequestPermission} = useUserLocationPermission();
  return () => {
    doRequestPermission().catch(() =>
      toast.show({type: 'error', text1: formatMessage('error.permission.location')}),
    );
  };
}

function useMapOptions() {
  const {logEvent} = useAnalytics();
  const [isOpen, setIsOpen] = useState(false);
  return {
    isOpen,
    toggle: () => {
      logEvent(ANALYTICS_EVENT.SEARCH_MAP_OPTIONS, {isOpen: !isOpen});
      setIsOpen(!isOpen);
    },
  };
}
