import {useEffect} from 'react';
import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useProfile} from '@/accounts/useProfile';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TRButton} from '@/ui/buttons/TRButton';
import {CustomNavBackButton} from '@/ui/headers';
import {RetryNotice} from '@/ui/RetryNotice';
import {FavoriteListDetailMapHeader} from './list/FavoriteListDetailMapHeader';
import {ListContents} from './list/ListContents';
import {useListView} from './list/useListView';
import {SharedFavoriteDetailInfo} from './shared/SharedFavoriteDetailInfo';
import {useCloseIfRejected} from './shared/useCloseIfRejected';
import {useCloseListTemporarily} from './shared/useCloseListTemporarily';
import {useSharedFavoriteList, type SharedFavoriteList} from './shared/useSharedFavoriteList';

declare module '@/core/screens' {
  interface RouteParams {
    sharedFavoriteListScreen: {
      slug: string;
      /** The owner. The slug alone is enough to load the list. */
      username?: string;
      /** "map" when the traveller returns from a location that was picked there. */
      returnEvent?: string;
    };
  }
}

/** A list that somebody shares, for everybody who has the link. */
export function SharedFavoriteListScreen() {
  const navigation = useNavigation();
  const slug = useNavigationParam('slug', '');
  const {favoriteList, locations, isLoading, errorLocations, retry} = useSharedFavoriteList(slug);
  const logEvent = useLogListEvent(favoriteList);
  const view = useListView(slug, {
    titleAfter: 150,
    startsWithMap: useNavigationParam('returnEvent') === 'map',
  });
  const {mapIsActive} = view;
  const username = favoriteList?.sharedBy.displayName;
  const ownUsername = useProfile().profile?.username ?? '';
  const closeTemporarily = useCloseListTemporarily(slug, username);
  useCloseIfRejected(errorLocations);
  useEffect(() => {
    if (favoriteList) logEvent('SHARED_FAVORITES_ON_ENTER');
  }, [favoriteList, isLoading, logEvent]);

  const handleToggleView = (showMap: boolean) => {
    logEvent(showMap ? 'SHARED_FAVORITES_SHOW_ON_MAP' : 'SHARED_FAVORITES_SHOW_ON_LIST');
    view.showMap(showMap);
  };
  const save = () => {
    logEvent(mapIsActive ? 'SHARED_FAVORITES_SAVE_PRESSED_MAP' : 'SHARED_FAVORITES_SAVE_PRESSED');
    navigation.navigate(SCREENS.addOrEditFavoriteList, {sharedFavListSlug: slug});
  };
  return (
    <View className="flex-1 bg-ui-surface-container">
      <FavoriteListDetailMapHeader
        size="compact"
        mapIsActive={mapIsActive}
        title={favoriteList?.name}
        showTitle={view.showTitle}
        headerStart={mapIsActive && <CustomNavBackButton onPress={() => handleToggleView(false)} />}
        headerEnd={
          mapIsActive ? (
            username !== ownUsername && <SharedFavoriteDetailActionButtons onSavePressed={save} />
          ) : (
            <CustomNavBackButton type="x" onPress={() => navigation.goBack()} />
          )
        }
      />
      {retry && (
        <View className="flex-1">
          <RetryNotice onRetry={retry} />
        </View>
      )}
      {!retry && (favoriteList || isLoading) && (
        <ListContents
          view={view}
          slug={slug}
          locations={locations}
          isLoading={isLoading}
          intro={
            <SharedFavoriteDetailInfo
              favoriteList={favoriteList}
              loggedInUsername={ownUsername}
              isLoading={isLoading}
              onSave={save}
              onUserClick={() => {
                navigation.navigate(SCREENS.publicProfile, {username});
                requestAnimationFrame(() => closeTemporarily());
              }}
            />
          }
          onLocationPressed={() => closeTemporarily(mapIsActive ? 'map' : undefined)}
          onSwitch={handleToggleView}
        />
      )}
    </View>
  );
}

type SharedListEvent = Extract<keyof typeof ANALYTICS_EVENT, `SHARED_FAVORITES_${string}`>;

/** Each event tells which list it is about. */
function useLogListEvent(list?: SharedFavoriteList | null) {
  const {logEvent} = useAnalytics();
  return useStableCallback((name: SharedListEvent) =>
    logEvent(ANALYTICS_EVENT[name], {
      favoriteListId: list?.id,
      favoriteListSlug: list?.slug,
      ownerUserId: list?.sharedBy.userId,
    }),
  );
}

function SharedFavoriteDetailActionButtons({onSavePressed}: {onSavePressed: () => void}) {
  const {formatMessage} = useIntl();
  return (
    <TRButton
      variant="CTARounded"
      shadow
      iconLeading="save"
      iconSize={20}
      accessibilityLabel={formatMessage('favorites.shared.save-button')}
      className="size-11 min-h-0 rounded-[18px] p-0"
      onPress={onSavePressed}
    />
  );
}
