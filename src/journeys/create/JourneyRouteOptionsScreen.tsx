import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {StackActions, useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {RouteOptions} from '@/api/apiV2/types.gen';
import type {Routes} from '@/core/navigation/routes';
import {IS_ANDROID} from '@/core/platformFlags';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {TRButton} from '@/ui/buttons/TRButton';
import {Switch} from '@/ui/form/Switch';
import {ModalHeader} from '@/ui/ModalHeader';
import {Body} from '@/ui/text/Body';
import {normalizeRouteOptions} from '../data/normalizeRouteOptions';

const rows: [keyof RouteOptions, MessageId][] = [
  ['avoidMotorway', 'journeys.routeOptions.avoidMotorways'],
  ['avoidToll', 'journeys.routeOptions.avoidTolls'],
  ['avoidFerry', 'journeys.routeOptions.avoidFerries'],
  ['avoidUnpaved', 'journeys.routeOptions.avoidUnpaved'],
  ['avoidCashOnlyTolls', 'journeys.routeOptions.avoidCashOnlyTolls'],
  ['avoidTunnel', 'journeys.routeOptions.avoidTunnels'],
];

/** What the route should avoid, such as motorways. The journey gets the options only on saving. */
export function JourneyRouteOptionsScreen() {
  const {params} = useRoute<RouteProp<Routes, 'journeyRouteOptionsScreen'>>();
  const {goBack, dispatch} = useNavigation();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {top, bottom} = useSafeAreaInsets();
  const [routeOptions, setRouteOptions] = useState(params.routeOptions);
  const close = () => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_ROUTE_OPTIONS_CLOSE);
    goBack();
  };
  const save = () => {
    logEvent(
      ANALYTICS_EVENT.JOURNEYS_CREATE_ROUTE_OPTIONS_SAVE,
      normalizeRouteOptions(routeOptions),
    );
    const isEditor = params.source === 'editJourneyDestinations';
    const opener = isEditor ? SCREENS.editJourneyDestinations : SCREENS.createJourney;
    dispatch(StackActions.popTo(opener, {routeOptions}));
  };
  return (
    <View className="flex-1 bg-white" style={{paddingTop: IS_ANDROID ? top : 0}}>
      <ModalHeader
        title={formatMessage('journeys.routeOptions.title')}
        headerRight={<CloseButton size="lg" onPress={close} />}
      />
      <ScrollView className="flex-1" contentContainerClassName="px-4">
        {rows.map(([flag, label]) => (
          <View
            key={flag}
            className="min-h-15 flex-row items-center justify-between gap-4 border-b border-ui-outline py-2"
          >
            <Body size="md" className="shrink">
              {formatMessage(label)}
            </Body>
            <Switch
              label={formatMessage(label)}
              isOn={!!routeOptions[flag]}
              onChange={(isOn) => setRouteOptions((now) => ({...now, [flag]: isOn}))}
            />
          </View>
        ))}
      </ScrollView>
      <View className="px-4 pt-3" style={{paddingBottom: bottom + 16}}>
        <TRButton
          variant="CTARounded"
          iconLeading="save"
          title={formatMessage('general.button.save')}
          onPress={save}
        />
      </View>
    </View>
  );
}
