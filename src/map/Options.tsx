import {useEffect} from 'react';
import {useWindowDimensions, View} from 'react-native';
import map from '@/assets/images/layers/map.png';
import offline from '@/assets/images/layers/offline.png';
import satellite from '@/assets/images/layers/satellite.png';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {useNavigate} from '@/core/navigation/useNavigate';
import {NetworkMode} from '@/core/network/networkSlice';
import {useIsOffline, useUpdateNetworkMode} from '@/core/network/useNetworkInfo';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {useHasCountries} from '@/offline/usePackages';
import {useBackButton} from '@/platform/backButton';
import {alert} from '@/platform/dialogs';
import {EnteringView} from '@/ui/EnteringView';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {Picture} from '@/ui/media/Picture';
import {Heading} from '@/ui/text/Heading';
import {useMapStyle} from './MapContext';
import {MapStyle} from './mapState';

const options = [
  {style: MapStyle.STANDARD, label: 'app.search.viewmode.option.map', picture: map},
  {style: MapStyle.SATELLITE, label: 'app.search.viewmode.option.satellite', picture: satellite},
  {style: MapStyle.NONE, label: 'app.search.viewmode.option.offline', picture: offline},
] as const;

const WIDTH = 336;
const MARGIN = 16;

type Props = {onClose: () => void; onChoose?: (style: MapStyle) => void};

/** Chooses the map style. Only here can travellers switch between online and offline mode. */
export function Options({onClose, onChoose}: Props) {
  const {formatMessage} = useIntl();
  const window = useWindowDimensions();
  const {current, chooseMapStyle} = useChooseMapStyle(onClose, onChoose);
  useBackButton(onClose);
  return (
    <EnteringView
      from="below"
      className="gap-3 rounded-[20px] bg-white p-4 tr-shadow"
      style={{width: Math.min(WIDTH, window.width - 2 * MARGIN)}}
    >
      <View className="flex-row items-center justify-between">
        <Heading size="h4" className="font-semibold">
          {formatMessage('app.search.viewmode.title')}
        </Heading>
        <Touchable
          aria-label={formatMessage('general.button.close')}
          className="-m-3 h-11 w-11 items-center justify-center"
          onPress={onClose}
        >
          <Icon name="newClose" size={16} />
        </Touchable>
      </View>
      <View role="radiogroup" className="flex-row gap-3">
        {options.map(({style, label, picture}) => (
          <Touchable
            key={style}
            role="radio"
            aria-checked={style === current}
            className="flex-1 items-center gap-1"
            onPress={() => chooseMapStyle(style)}
          >
            <View
              className={cn(
                'aspect-4/3 w-full overflow-hidden rounded-xl border-2 border-ui-outline',
                style === current && 'border-ui-primary',
              )}
            >
              <Picture source={picture} />
            </View>
            <Text
              size="sm"
              weight={style === current ? 'semibold' : 'normal'}
              color={style === current ? 'ui-primary' : 'primary'}
              className="text-center"
            >
              {formatMessage(label)}
            </Text>
          </Touchable>
        ))}
      </View>
    </EnteringView>
  );
}

function useChooseMapStyle(onClose: Props['onClose'], onChoose: Props['onChoose']) {
  const {formatMessage} = useIntl();
  const openDownloads = useNavigate(NAVIGATORS.menu, {screen: SCREENS.offline});
  const {mapStyle, setMapStyle} = useMapStyle();
  const isOffline = useIsOffline();
  const updateNetworkMode = useUpdateNetworkMode();
  const hasCountries = useHasCountries();
  const current = isOffline ? MapStyle.NONE : mapStyle;

  useEffect(() => {
    if (isOffline) setMapStyle(MapStyle.NONE);
  }, [isOffline, setMapStyle]);

  const show = (style: MapStyle) => {
    setMapStyle(style);
    onChoose?.(style);
    onClose();
  };
  const askToSwitchMode = (style: MapStyle) => {
    const change = isOffline ? 'offline-to-online' : 'online-to-offline';
    alert(
      formatMessage(`app.offline-change.alert.${change}.title`),
      formatMessage(`app.offline-change.alert.${change}.message`),
      [
        {text: formatMessage('app.offline-change.alert.cancel'), style: 'cancel'},
        {
          text: formatMessage('app.offline-change.alert.ok'),
          onPress: () => {
            updateNetworkMode(isOffline ? NetworkMode.ONLINE : NetworkMode.OFFLINE);
            show(style);
          },
        },
      ],
    );
  };
  const offerDownloads = () =>
    alert(
      formatMessage('app.unavailableOffline.header.title'),
      formatMessage('app.unavailableOffline.no-countries-downloaded.message'),
      [
        {
          text: formatMessage('app.unavailableOffline.go-to-downloads.button'),
          isPreferred: true,
          onPress: openDownloads,
        },
        {text: formatMessage('general.button.cancel'), style: 'cancel'},
      ],
    );

  // Reading the downloaded countries can take a moment. Further presses are ignored meanwhile.
  const chooseMapStyle = useOneAtATime(async (style: MapStyle) => {
    if (style === current) return;
    if (style === MapStyle.NONE && !(await hasCountries())) offerDownloads();
    else if (style === MapStyle.NONE || isOffline) askToSwitchMode(style);
    else show(style);
  });
  return {current, chooseMapStyle};
}
