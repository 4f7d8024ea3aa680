import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useIntl} from '@/i18n/IntlProvider';
import type {FavoriteList} from '@/locations/favourites/useFavorites';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {SmallInfoCard} from '@/ui/cards/SmallInfoCard';
import {CustomNavBackButton} from '@/ui/headers';
import {RetryNotice} from '@/ui/RetryNotice';
import {EmptyList} from './list/EmptyList';
import {FavoriteListDetailMapHeader} from './list/FavoriteListDetailMapHeader';
import {FavoritesListDetailIntro} from './list/FavoritesListDetailIntro';
import {FavouriteListActionsMenu} from './list/FavouriteListActionsMenu';
import {ListContents} from './list/ListContents';
import {useListView} from './list/useListView';
import {useShownList} from './list/useShownList';
import {isDefaultList, useListTitle} from './listTitle';

declare module '@/core/screens' {
  interface RouteParams {
    /** Only the list's id counts: the rest may have changed since. */
    favoritesListDetailsScreen: {favList: Pick<FavoriteList, 'id'>};
  }
}

/** Room above the name of the list. */
const INTRO_PADDING_TOP = 12;

/** One of the traveller's own lists. */
export function FavoritesListDetailsScreen() {
  const {goBack} = useNavigation();
  const {logEvent} = useAnalytics();
  const getTitle = useListTitle();
  const {id} = useNavigationParam('favList', {id: ''});
  const {status, list, locations, retry} = useShownList(id);
  const view = useListView(id, {titleAfter: INTRO_PADDING_TOP});
  const mapIsActive = view.mapIsActive && locations.length > 0;
  const title = list && getTitle(list);
  const isDefault = !!list && isDefaultList(list);
  return (
    <View className="flex-1 bg-ui-surface-container">
      <FavoriteListDetailMapHeader
        isDefaultList={isDefault}
        mapIsActive={mapIsActive}
        title={title}
        showTitle={view.showTitle}
        headerStart={
          <CustomNavBackButton
            type={mapIsActive ? 'x' : 'arrow'}
            onPress={() => (mapIsActive ? view.showMap(false) : goBack())}
          />
        }
        headerEnd={list && !isDefault && <FavouriteListActionsMenu favList={list} />}
      />
      <ListContents
        view={{...view, mapIsActive}}
        slug={id}
        locations={locations.length ? locations : undefined}
        isLoading={status === 'loading'}
        intro={
          list && (
            <View
              className="bg-white px-4 pb-5 tr-shadow-xs"
              style={{paddingTop: INTRO_PADDING_TOP}}
            >
              <FavoritesListDetailIntro
                listName={title}
                locationsCount={status === 'ready' ? locations.length : list.siteCodes.length}
                description={list.description}
              />
            </View>
          )
        }
        empty={<EmptyState status={status} onRetry={retry} />}
        onSwitch={(isActive) => {
          if (isActive) logEvent(ANALYTICS_EVENT.FAVORITES_SHOW_ON_MAP);
          view.showMap(isActive);
        }}
      />
    </View>
  );
}

type EmptyStateProps = {status: ReturnType<typeof useShownList>['status']; onRetry: () => void};

/** Says why there are no cards. */
function EmptyState({status, onRetry}: EmptyStateProps) {
  const {formatMessage} = useIntl();
  if (status === 'ready') return <EmptyList />;
  if (status === 'gone') {
    return (
      <View className="p-3">
        <SmallInfoCard severity="error" title={formatMessage('share.favorites.list.not.found')} />
      </View>
    );
  }
  return (
    <View className="min-h-40 grow">
      <RetryNotice onRetry={onRetry} />
    </View>
  );
}
