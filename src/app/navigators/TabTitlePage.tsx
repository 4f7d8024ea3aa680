import {View} from 'react-native';
import {useRoute} from '@react-navigation/native';
import {useIntl} from '@/i18n/IntlProvider';
import {Heading} from '@/ui/designSystem/Heading';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';
import {tabs} from './tabs';

/** Stands in a tab whose screens are not in the table. */
export function TabTitlePage() {
  const {formatMessage} = useIntl();
  const {name} = useRoute();
  const tab = tabs.find((candidate) => candidate.name === name)!;
  return (
    <View className="flex-1 items-center justify-center gap-4 bg-white">
      <Icon name={tab.icon} width={48} height={48} fill={colors['brand-tr-green']} />
      <Heading size="xl">{formatMessage(tab.titleId)}</Heading>
    </View>
  );
}
