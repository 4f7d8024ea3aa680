import {useEffect} from 'react';
import {ActivityIndicator, FlatList, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {LOCALE_MAPPING} from '@/api/localeMapping';
import {useIsomorphicLayoutEffect} from '@/core/hooks/useIsomorphicLayoutEffect';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useGetLocalisedValues} from '@/core/navigation/AppContext';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import {useLocale} from '@/i18n/useLocale';
import {Text} from '@/ui/designSystem/Text';
import {RetryNotice} from '@/ui/RetryNotice';
import {testProperties} from '@/ui/testProperties';
import {useRoutes} from '../data/useRoutes';
import {RouteCard} from './RouteCard';
import {useOpenRoute} from './useOpenRoute';

export function RootRoutePage() {
  const [routes, isLoading, error, retry] = useRoutes();
  const openRoute = useOpenRoute();
  const {locale} = useLocale();
  const isInEnglish = LOCALE_MAPPING[locale].routes !== locale;
  const {bottom} = useSafeAreaInsets();
  useTotalInHeader(routes?.length);
  useEffect(() => {
    if (error) log.error('Routes error', error);
  }, [error]);
  if (isLoading) {
    return (
      <View className="flex-1 items-center justify-center bg-neutral96">
        <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
      </View>
    );
  }
  // Otherwise, a failure would look as if there were no routes.
  if (!routes) {
    return (
      <View className="flex-1 bg-neutral96">
        <RetryNotice onRetry={retry} />
      </View>
    );
  }
  return (
    <View className="flex-1 bg-neutral96" {...testProperties('RoutesOverviewScreen')}>
      <FlatList
        data={routes}
        keyExtractor={({id}) => String(id)}
        renderItem={({item: {length, ...route}}) => (
          <RouteCard {...route} distance={length} onPress={openRoute} />
        )}
        ListHeaderComponent={isInEnglish ? LanguageNotice : undefined}
        contentContainerClassName="gap-4 p-4"
        contentContainerStyle={{paddingBottom: bottom + 100}}
        showsVerticalScrollIndicator={false}
        initialNumToRender={5}
        maxToRenderPerBatch={10}
      />
    </View>
  );
}

/** Shows the number of routes in the header's title as soon as it is known. */
function useTotalInHeader(total: number | undefined) {
  const navigation = useNavigation();
  const setTotal = useStableCallback(useGetLocalisedValues().changeTextValues);
  useIsomorphicLayoutEffect(() => {
    if (total === undefined) return;
    setTotal({total});
    navigation.setOptions({headerTitle: messageId('routes.section.all.title')});
  }, [total, setTotal, navigation]);
}

function LanguageNotice() {
  const {formatMessage} = useIntl();
  return <Text color="secondary">{formatMessage('routes.locale.notSupported')}</Text>;
}
