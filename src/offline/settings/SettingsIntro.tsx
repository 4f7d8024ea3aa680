import {View} from 'react-native';
import {IS_IOS} from '@/core/platformFlags';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import {Paragraph} from '@/ui/text/Paragraph';
import {colors} from '@/ui/theme/palette';
import type {PackageStateItem} from '../packageState';
import {useMultiplePackageDownload, usePackages} from '../usePackages';
import {SettingsMenuItem} from './SettingsMenuItem';

/** Explains what downloaded countries are for, and offers updates for outdated ones. */
export function SettingsIntro() {
  const {mode} = useNetworkInfo();
  const outdated = usePackages().filter(isOutdated);
  return (
    <View className="gap-4">
      <Paragraph isSmall>{messageId('offline.subtitle')}</Paragraph>
      {IS_IOS && mode === NetworkMode.ONLINE && (
        <Paragraph style={orange}>{messageId('offline.disclaimer.ios-app-exit')}</Paragraph>
      )}
      {outdated.length > 0 && <Updates packages={outdated} />}
    </View>
  );
}

const orange = {color: colors.orange};

function Updates({packages}: {packages: readonly PackageStateItem[]}) {
  const {formatMessage} = useIntl();
  const download = useMultiplePackageDownload();
  const lines = [
    formatMessage('offline.update-data.list'),
    ...packages.map(({name}) => `• ${name}`),
  ];
  return (
    <View>
      <SettingsMenuItem item={update} onPress={() => download(packages)} />
      <Paragraph isSmall isLocalized>
        {lines.join('\n')}
      </Paragraph>
    </View>
  );
}

const update = {title: 'offline.update-data', icon: 'ArrowRight'} as const;

const isOutdated = ({isDownloaded, lastUpdatedDate, downloadUpdateDate}: PackageStateItem) =>
  isDownloaded && new Date(lastUpdatedDate) > new Date(downloadUpdateDate ?? lastUpdatedDate);
