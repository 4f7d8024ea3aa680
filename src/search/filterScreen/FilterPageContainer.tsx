import {useDeferredValue} from 'react';
import {ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {useShowMicroCampings} from '@/core/remoteFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {useFiltersWithDatesAndPets} from '../data/useFiltersWithDatesAndPets';
import {FiltersFieldTypes} from '../filters';
import {filterDefinitions} from './filterDefinitions';
import type {FilterScreenParams} from './filterScreenParams';
import {useFilterScreen} from './useFilterScreen';
import {FilterButton} from './widgets/FilterButton';
import {FilterFooter} from './widgets/FilterFooter';
import {FiltersNonSectionComponents} from './widgets/FiltersNonSectionComponents';
import {FiltersSectionComponents} from './widgets/FiltersSectionComponents';

type Props = {
  params: FilterScreenParams;
  dismiss: () => void;
  handleSavedFiltersNav: () => void;
};

export function FilterPageContainer({params, dismiss, handleSavedFiltersNav}: Props) {
  const {formatMessage} = useIntl();
  const {bottom} = useSafeAreaInsets();
  const showMicroCampings = useShowMicroCampings();
  const isOffline = useIsOffline();
  const screen = useFilterScreen(params, dismiss);
  const shownFilters = useFiltersWithDatesAndPets(screen.filters);
  // The first render leaves out the lower sections, so that the screen opens faster.
  const hasOpened = useDeferredValue(true, false);
  return (
    <View className="flex-1">
      <View className="flex-row items-center gap-3 px-4 pt-4 pb-2">
        <Text role="heading" size="2xl" weight="semibold">
          {formatMessage('filters.header.title')}
        </Text>
        <View className="flex-1 items-start">
          {screen.hasSavedFilters && (
            <Touchable className="min-h-11 justify-center" onPress={handleSavedFiltersNav}>
              <Text size="sm" weight="semibold" color="textlink" underline>
                {formatMessage('savedFilters.header.title')}
              </Text>
            </Touchable>
          )}
        </View>
        <CloseButton onPress={screen.close} />
      </View>
      <View className="flex-1">
        <ScrollView
          contentContainerClassName="gap-6 px-4 pt-3"
          contentContainerStyle={{paddingBottom: bottom + 64}}
        >
          <FiltersNonSectionComponents
            filters={isOffline ? offlineDefinitions : filterDefinitions}
            activeFilters={shownFilters}
            changeFilters={screen.change}
            showMicroCampings={showMicroCampings}
          />
          {hasOpened && (
            <FiltersSectionComponents
              filters={filterDefinitions}
              activeFilters={screen.filters}
              changeFilters={screen.change}
            />
          )}
        </ScrollView>
        {screen.canSave && (
          <FilterButton
            text={formatMessage('filters.save.button.title')}
            variant="filled"
            isWhite
            className="absolute right-4 bottom-3.5 min-h-10 rounded-xl px-4 tr-shadow"
            onPress={screen.save}
          />
        )}
      </View>
      <FilterFooter
        total={screen.total}
        isLoading={screen.isCounting}
        onApplyPress={screen.apply}
        onClearPress={screen.clear}
      />
    </View>
  );
}

/** Without a network, nothing can be booked. */
const offlineDefinitions = filterDefinitions.filter(
  ({field}) => field !== FiltersFieldTypes.BOOKABLE,
);
