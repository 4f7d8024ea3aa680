import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useScreenTable} from '@/core/navigation/screenTable';
import {useIntl} from '@/i18n/IntlProvider';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {AccountMenuLanguage} from './AccountMenuLanguage';
import {Chevron} from './Chevron';
import {menuItems, type MenuItem} from './menuItems';
import {MenuRow} from './MenuRow';

export function AccountMenu() {
  const {logEvent} = useAnalytics();
  const navigation = useNavigation<{navigate(name: string, target?: object): void}>();
  const table = useScreenTable();
  const open = ({event, navigateTo: [navigator, target]}: MenuItem) => {
    logEvent(event, {});
    // The stack would open its first screen in place of one that isn't built yet, and also for a
    // target that it has seen before: hence the copy.
    if ((target?.screen ?? navigator) in table) navigation.navigate(navigator, {...target});
  };
  return (
    <View className="px-5">
      {menuItems.map((item) => (
        <AccountMenuItem key={item.title} item={item} onItemPress={open} />
      ))}
      <AccountMenuLanguage />
    </View>
  );
}

type ItemProps = {item: MenuItem; onItemPress: (item: MenuItem) => void};

function AccountMenuItem({item, onItemPress}: ItemProps) {
  const {formatMessage} = useIntl();
  return (
    <View className="border-b border-ui-outline">
      <MenuRow
        icon={item.icon}
        label={formatMessage(item.title)}
        end={<Chevron />}
        onPress={() => onItemPress(item)}
      />
    </View>
  );
}
