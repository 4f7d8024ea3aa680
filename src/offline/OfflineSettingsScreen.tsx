import {ActivityIndicator, SectionList, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {authGuard, withGuards} from '@/core/navigation/guards';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import type {MessageId} from '@/i18n/messageIds';
import {EmptyActionView} from '@/ui/cards/EmptyActionView';
import {RetryNotice} from '@/ui/RetryNotice';
import {H3} from '@/ui/text/H3';
import type {PackageStateItem} from './packageState';
import {OfflinePackageListItemView} from './settings/OfflinePackageListItemView';
import {SettingsIntro} from './settings/SettingsIntro';
import {useIsDeletionLocked} from './settings/useIsDeletionLocked';
import {useRetryMissingList} from './settings/useRetryMissingList';
import {usePackages} from './usePackages';

/** Here travellers download, update and delete countries for offline use. */
export const OfflineSettingsScreen = withGuards(authGuard())(() => {
  const {bottom} = useSafeAreaInsets();
  const {isMissing, isLoading, retry} = useRetryMissingList();
  return (
    <SectionList
      className="flex-1 bg-white"
      contentContainerClassName="px-4 pt-4"
      contentContainerStyle={{paddingBottom: bottom + 24}}
      sections={useSections(isMissing)}
      keyExtractor={({id}) => `${id}`}
      renderItem={({item}) => <OfflinePackageListItemView packageId={item.id} />}
      renderSectionHeader={({section}) => <SectionHeader {...section} />}
      stickySectionHeadersEnabled={false}
      ListHeaderComponent={SettingsIntro}
      ListFooterComponent={isMissing ? <MissingListNotice {...{isLoading, retry}} /> : null}
      initialNumToRender={10}
      maxToRenderPerBatch={10}
      windowSize={5}
    />
  );
});

const MissingListNotice = ({isLoading, retry}: {isLoading: boolean; retry: () => void}) => (
  <View className="h-40 justify-center">
    {isLoading ? (
      <ActivityIndicator colorClassName="accent-brand-tr-green" />
    ) : (
      <RetryNotice onRetry={retry} />
    )}
  </View>
);

type Section = {
  title: MessageId;
  data: PackageStateItem[];
  isShown: boolean;
  /** The countries can't be deleted now. */
  isLocked?: boolean;
};

function useSections(isListMissing: boolean): Section[] {
  const {mode} = useNetworkInfo();
  const isLocked = useIsDeletionLocked();
  const packages = usePackages();
  const downloaded = packages.filter(({isDownloaded}) => isDownloaded);
  const available = packages.filter(({isDownloaded}) => !isDownloaded);
  const sections: Section[] = [
    {
      title: 'offline.downloaded.title',
      data: downloaded,
      isShown: downloaded.length > 0,
      isLocked,
    },
    {
      title: 'offline.locations.title',
      data: available,
      isShown: mode === NetworkMode.ONLINE && (available.length > 0 || isListMissing),
    },
  ];
  return sections.filter(({isShown}) => isShown);
}

const SectionHeader = ({title, isLocked}: Section) => (
  <View className="gap-4 pt-8 pb-2">
    <H3>{title}</H3>
    {isLocked && <EmptyActionView text="offline.disable-deletion-disclaimer" />}
  </View>
);
