import type {Ref} from 'react';
import type {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {TabStrip} from '@/ui/tabs/TabStrip';
import type {Tab, TabEntry} from './tabs';

type Props = {
  tabs: readonly TabEntry[];
  selectedTab: Tab;
  /** Also called for the tab that is already selected. */
  onTabChange: (tab: Tab) => void;
  /** See `TabStrip`. Aligns the first label with the text below it. */
  inset?: number;
  /** For measuring the position of the bar in its page. */
  ref?: Ref<View>;
};

export function ScrollableTabBar({tabs, selectedTab, onTabChange, inset = 12, ref}: Props) {
  const {formatMessage} = useIntl();
  return (
    <TabStrip
      ref={ref}
      inset={inset}
      labels={tabs.map(({label}) => formatMessage(label))}
      selected={tabs.findIndex(({identifier}) => identifier === selectedTab)}
      onPress={(index) => onTabChange(tabs[index].identifier)}
    />
  );
}
