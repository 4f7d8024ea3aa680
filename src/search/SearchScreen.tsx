import {useEffect, useLayoutEffect, useRef, useState} from 'react';
import {FlatList, StatusBar, View} from 'react-native';
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {Routes} from '@/core/navigation/routes';
import {useLazyComponents} from '@/core/lazyComponents';
import {NAVIGATORS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {useFocusAfterOpening} from '@/ui/form/useFocusAfterOpening';
import {renderCustomNavBackButton} from '@/ui/headers';
import {colors} from '@/ui/theme/tokens';
import {useSearchHistory} from './data/useSearchHistory';
import {InputField} from './InputField';
import {ChooseOnMapRow} from './searchScreen/ChooseOnMapRow';
import {CurrentLocationButton} from './searchScreen/CurrentLocationButton';
import {isForJourney, isForSearchTab} from './searchScreen/getReturnTarget';
import {ItemRow} from './searchScreen/ItemRow';
import type {SuggestedItem} from './searchScreen/suggestedItem';
import {LoadingIndicator} from './searchScreen/LoadingIndicator';
import {getKeyboardNavigationProps} from './searchScreen/getKeyboardNavigationProps';
import {NoSuggestions} from './searchScreen/NoSuggestions';
import {SearchHistory} from './searchScreen/SearchHistory';
import {useSearchSuggestions} from './searchScreen/useSearchSuggestions';
import {useSelectItem} from './searchScreen/useSelectItem';
import {useDebouncedQuery} from './searchScreen/useDebouncedQuery';
import type {SearchScreenParams} from './searchScreenParams';

const noParams: SearchScreenParams = {};

/**
 * Finds a place or a site by what the traveller types, and returns it to the screen that opened the
 * search.
 */
export function SearchScreen() {
  const {params = noParams} = useRoute<RouteProp<Routes, 'searchScreen'>>();
  const {source, lat, lon, journeyId, destinationId} = params;
  const isForActivity = source === 'journey_activity';
  const {formatMessage} = useIntl();
  const {typedActivityRow: TypedActivityRow} = useLazyComponents();
  const {bottom} = useSafeAreaInsets();
  const [query, setQuery] = useState(params.searchValue ?? '');
  const field = useFocusAfterOpening();
  const goBack = useHeaderBackButton(query);

  const debouncedQuery = useDebouncedQuery(query);
  const {suggestions, isLoading, error, retry} = useSearchSuggestions({
    query: debouncedQuery,
    includePois: !isForActivity,
    includeOsmTypes: isForActivity,
    lat,
    lon,
  });
  const list = useScrollToTop(suggestions);
  const {searchHistoryItems, saveItem, clearItems} = useSearchHistory<SuggestedItem>();
  const selectItem = useSelectItem(params, saveItem);

  return (
    <View className="flex-1 bg-white" {...getKeyboardNavigationProps(goBack)}>
      <StatusBar barStyle="dark-content" />
      <InputField
        ref={field}
        isEditable
        clearButton
        // The border shows the focus already, so the field needs no outline.
        containerClassName="mx-4 mt-2 mb-3 border-ui-secondary web:focus-within:outline-0"
        textClassName="web:caret-ui-primary"
        selectionColor={colors['ui-primary']}
        placeholder={formatMessage('home.sheet.header.search-input.placeholder')}
        returnKeyType="search"
        autoCorrect={false}
        value={query}
        onChangeText={setQuery}
        onPressClear={() => {
          setQuery('');
          // In browsers, the press has moved the focus to the button.
          field.current?.focus();
        }}
      />
      <View className="flex-1">
        <FlatList
          ref={list}
          role="list"
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={{paddingBottom: bottom + 16}}
          data={suggestions}
          // As many as the service gives, so that they appear at once.
          initialNumToRender={16}
          keyExtractor={({id}) => id}
          renderItem={({item}) => (
            <ItemRow item={item} query={query} onPress={() => selectItem(item, 'searchResult')} />
          )}
          ListHeaderComponent={
            query ? undefined : (
              <View className="gap-2 pb-2">
                <View className="px-4">
                  <CurrentLocationButton onFound={(place) => selectItem(place, 'userLocation')} />
                </View>
                {isForJourney(params) && <ChooseOnMapRow {...params} />}
                {!isForActivity && searchHistoryItems.length > 0 && (
                  <SearchHistory
                    items={searchHistoryItems}
                    onSelect={(item) => selectItem(item, 'history')}
                    onClear={() => void clearItems()}
                  />
                )}
              </View>
            )
          }
          ListEmptyComponent={
            (suggestions || error) && debouncedQuery && !isLoading ? (
              <NoSuggestions
                query={debouncedQuery}
                hasFailed={error !== undefined}
                isForSearchTab={isForSearchTab(params)}
                onRetry={retry}
              />
            ) : undefined
          }
          ListFooterComponent={
            isForActivity && query.trim() && TypedActivityRow ? (
              <TypedActivityRow title={query} journeyId={journeyId} destinationId={destinationId} />
            ) : undefined
          }
        />
        {isLoading && <LoadingIndicator />}
      </View>
    </View>
  );
}

/** Puts a back button into the header. Returns a function that goes back, if that is possible. */
function useHeaderBackButton(query: string) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    const navigateTo = query ? undefined : NAVIGATORS.rootSearch;
    navigation.setOptions({
      headerLeft: (props: {canGoBack?: boolean}) =>
        renderCustomNavBackButton({...props, type: 'arrow', navigateTo}),
    });
  }, [navigation, query]);
  return () => navigation.canGoBack() && navigation.goBack();
}

/** Scrolls new suggestions to the top, where the best one is. */
function useScrollToTop(suggestions: unknown) {
  const list = useRef<FlatList<SuggestedItem>>(null);
  useEffect(() => {
    list.current?.scrollToOffset({offset: 0, animated: false});
  }, [suggestions]);
  return list;
}
