import {useMemo} from 'react';
import {View, type ScrollView} from 'react-native';
import {useAnimatedRef, useScrollOffset} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIntl} from '@/i18n/IntlProvider';
import {keyboard} from '@/platform/keyboard';
import {computeDayLabels} from './computeDayLabels';
import {useJourney} from './JourneyContext';
import {JourneyDetailsDayOverview} from './JourneyDetailsDayOverview';
import {JourneyDetailsDayTabs} from './JourneyDetailsDayTabs';
import {JourneyDetailsFooter} from './JourneyDetailsFooter';
import {JourneyDetailsHero} from './JourneyDetailsHero';
import {JourneyDetailsIntro} from './JourneyDetailsIntro';
import {JourneyHeader} from './JourneyHeader';
import {useComponentHeight} from './useComponentHeight';
import {useDayTabs} from './useDayTabs';
import {usePageActions} from './usePageActions';

/** The cover, the introduction and all stops of a journey, with a tab for each stop. */
export function JourneyPage() {
  const {journey, editMode} = useJourney();
  const {destinations} = journey;
  const {formatMessage} = useIntl();
  const {top, bottom} = useSafeAreaInsets();
  const scroll = useAnimatedRef<ScrollView>();
  const scrollY = useScrollOffset(scroll);
  const [headerHeight, measureHeader] = useComponentHeight();
  const [tabsHeight, measureTabs] = useComponentHeight();
  const coveredTop = headerHeight + tabsHeight;
  const {destinationRefs, tabsRef, tabsY, useSelection, measure, followScroll, pressTab} =
    useDayTabs(scroll, {
      top,
      coveredTop,
      scrollY,
    });
  const dayLabels = useMemo(
    () => computeDayLabels(destinations ?? [], formatMessage),
    [destinations, formatMessage],
  );
  const actions = usePageActions();
  const tabs = {dayLabels, useSelection, onTabPress: pressTab};
  return (
    <View className="flex-1 bg-ui-surface-container" style={{paddingTop: top}}>
      <keyboard.ScrollView
        ref={scroll}
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        disableScrollOnKeyboardHide
        bottomOffset={5}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={[column, {paddingBottom: editMode ? 20 : bottom + 16}]}
        onScroll={({nativeEvent}) => followScroll(nativeEvent.contentOffset.y)}
        onContentSizeChange={measure}
      >
        <JourneyDetailsHero actions={actions} />
        <JourneyDetailsIntro />
        <View className="-mx-3" onLayout={measureTabs}>
          <JourneyDetailsDayTabs ref={tabsRef} {...tabs} />
        </View>
        <JourneyDetailsDayOverview
          dayLabels={dayLabels}
          destinationRefs={destinationRefs}
          scrollableRef={scroll}
          coveredTop={coveredTop}
        />
      </keyboard.ScrollView>
      <JourneyHeader
        actions={actions}
        scrollY={scrollY}
        tabsPinnedAt={tabsY - headerHeight}
        tabsHeight={tabsHeight}
        onLayout={measureHeader}
      >
        <JourneyDetailsDayTabs {...tabs} />
      </JourneyHeader>
      {editMode && <JourneyDetailsFooter />}
    </View>
  );
}

const column = {gap: 12, padding: 12};
