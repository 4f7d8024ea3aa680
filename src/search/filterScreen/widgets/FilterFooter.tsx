import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIntl} from '@/i18n/IntlProvider';
import {cn} from '@/ui/cn';
import {useHasLargeText} from '@/ui/theme/useHasLargeText';
import type {ResultList} from '../../results/useSearchResultsList';
import {FilterButton} from './FilterButton';

type Props = {
  onApplyPress: () => void;
  onClearPress: () => void;
  /** Already translated. By default they show the number of sites, and "Clear filters". */
  mainButtonTitle?: string;
  sideButtonTitle?: string;
  disabledMainButton?: boolean;
  disabledSideButton?: boolean;
  isLoading?: boolean;
  total?: ResultList['total'];
};

/** The two buttons at the bottom of the filter screens. */
export function FilterFooter({
  onApplyPress,
  onClearPress,
  mainButtonTitle,
  sideButtonTitle,
  disabledMainButton,
  disabledSideButton,
  isLoading,
  total,
}: Props) {
  const {formatMessage} = useIntl();
  const {bottom} = useSafeAreaInsets();
  const hasLargeText = useHasLargeText();
  const count = total && `${total.value}${total.relation === 'gte' ? '+' : ''}`;
  return (
    <View
      // In large letters, the buttons stand below each other if they don't fit side by side.
      className={cn('flex-row gap-3 bg-white px-4 pt-3 tr-shadow-up', hasLargeText && 'flex-wrap')}
      style={{paddingBottom: bottom + 10}}
    >
      <FilterButton
        text={sideButtonTitle ?? formatMessage('filters.footer.clear-filters')}
        disabled={disabledSideButton}
        className={hasLargeText ? 'grow' : 'max-w-1/2'}
        onPress={onClearPress}
      />
      <FilterButton
        // The number is unknown before the first response, and without an area to search in.
        text={
          mainButtonTitle ??
          (count === undefined
            ? formatMessage('savedFilters.button.apply')
            : formatMessage('filters.footer.submit', {count}))
        }
        variant="filled"
        isWhite
        loading={isLoading}
        disabled={disabledMainButton}
        className={cn('px-2', hasLargeText ? 'grow' : 'flex-1')}
        onPress={onApplyPress}
      />
    </View>
  );
}
