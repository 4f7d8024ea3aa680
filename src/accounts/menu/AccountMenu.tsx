import {View} from 'react-native';
import {useOpenInside} from '@/core/navigation/useOpenInside';
import {useIntl} from '@/i18n/IntlProvider';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {AccountMenuLanguage} from './AccountMenuLanguage';
import {Chevron} from './Chevron';
import {menuItems, type MenuItem} from './menuItems';
import {MenuRow} from './MenuRow';

export function AccountMenu() {
  const {logEvent} = useAnalytics();
  const openInside = useOpenInside();
  const open = ({event, navigateTo}: MenuItem) => {
    logEvent(event, {});
    openInside(...navigateTo);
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
