import {View} from 'react-native';
import {useNavigate} from '@/core/navigation/useNavigate';
import {useIntl} from '@/i18n/IntlProvider';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {AccountMenuLanguage} from './AccountMenuLanguage';
import {Chevron} from './Chevron';
import {menuItems, type MenuItem} from './menuItems';
import {MenuRow} from './MenuRow';

export const AccountMenu = () => (
  <View className="px-5">
    {menuItems.map((item) => (
      <AccountMenuItem key={item.title} {...item} />
    ))}
    <AccountMenuLanguage />
  </View>
);

function AccountMenuItem({title, icon, navigateTo, event}: MenuItem) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const open = useNavigate(...navigateTo);
  return (
    <View className="border-b border-ui-outline">
      <MenuRow
        icon={icon}
        label={formatMessage(title)}
        end={<Chevron />}
        onPress={() => {
          logEvent(event, {});
          open();
        }}
      />
    </View>
  );
}
