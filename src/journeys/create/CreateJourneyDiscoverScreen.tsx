import {useRef, useState} from 'react';
import {ScrollView, useWindowDimensions, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import first from '@/assets/images/journeys/explore_step_1.png';
import second from '@/assets/images/journeys/explore_step_2.png';
import third from '@/assets/images/journeys/explore_step_3.png';
import fourth from '@/assets/images/journeys/explore_step_4.png';
import {IS_ANDROID} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';
import {Pager, type PagerHandle} from '@/ui/media/Pager';
import {Picture, type PictureSource} from '@/ui/media/Picture';
import {ModalHeader} from '@/ui/ModalHeader';

const pictures = [first, second, third, fourth];

/** Explains in four steps how a journey is planned. */
export function CreateJourneyDiscoverScreen() {
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {top} = useSafeAreaInsets();
  const {width} = useWindowDimensions();
  const pager = useRef<PagerHandle>(null);
  const [page, setPage] = useState(0);
  const close = () => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_HOW_MODAL_CLOSE);
    goBack();
  };
  return (
    <View className="flex-1 bg-white" style={{paddingTop: IS_ANDROID ? top : 0}}>
      <ModalHeader
        title={formatMessage('journeys.howItWorks.title')}
        headerRight={<CloseButton size="lg" onPress={close} />}
      />
      <Pager
        ref={pager}
        width={width}
        index={page}
        onIndexChange={setPage}
        pages={pictures.map((picture, index) => (
          <Step key={index} number={(index + 1) as StepNumber} picture={picture} />
        ))}
      />
      <StepButtons page={page} showPage={(next) => pager.current?.scrollToPage(next)} />
    </View>
  );
}

type StepNumber = 1 | 2 | 3 | 4;

function Step({number, picture}: {number: StepNumber; picture: PictureSource}) {
  const {formatMessage} = useIntl();
  return (
    <ScrollView contentContainerClassName="gap-2 px-6 pt-2 pb-6">
      <View className="mb-2 aspect-[23/28] w-full overflow-hidden rounded-2xl">
        <Picture source={picture} resizeMode="contain" />
      </View>
      <Text size="sm" color="secondary">
        {formatMessage('journeys.howItWorks.step', {step: String(number)})}
      </Text>
      <Text role="heading" size="xl" weight="semibold">
        {formatMessage(`journeys.howItWorks.step${number}Title`)}
      </Text>
      <Text>{formatMessage(`journeys.howItWorks.step${number}Description`)}</Text>
    </ScrollView>
  );
}

type StepButtonsProps = {page: number; showPage: (page: number) => void};

function StepButtons({page, showPage}: StepButtonsProps) {
  const {goBack} = useNavigation();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {bottom} = useSafeAreaInsets();
  const isLast = page === pictures.length - 1;
  const back = () => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_HOW_MODAL_BACK);
    showPage(page - 1);
  };
  const goToNext = () => {
    if (isLast) {
      logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_HOW_MODAL_START);
      goBack();
    } else {
      logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_HOW_MODAL_CONTINUE);
      showPage(page + 1);
    }
  };
  return (
    <View
      className="flex-row items-center justify-between gap-4 border-t border-ui-outline bg-white px-4 pt-3"
      style={{paddingBottom: bottom + 24}}
    >
      {page > 0 ? (
        <TRButton variant="secondary" title={formatMessage('general.button.back')} onPress={back} />
      ) : (
        <View />
      )}
      <TRButton
        variant="CTA"
        className="shrink"
        title={formatMessage(
          isLast ? 'journeys.howItWorks.createFirstJourney' : 'general.button.continue',
        )}
        onPress={goToNext}
      />
    </View>
  );
}
