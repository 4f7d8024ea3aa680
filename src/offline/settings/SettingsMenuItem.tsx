import {useCallback} from 'react';
import type {MessageId} from '@/i18n/messageIds';
import {IconSet} from '@/ui/IconSet';
import {ListItem} from '@/ui/rows/ListItem';
import {colors} from '@/ui/theme/palette';

type Item = {title: MessageId; icon: keyof typeof IconSet.UIBig};
type Props = {item: Item; onPress: (item: Item) => void};

export function SettingsMenuItem({item, onPress}: Props) {
  const Drawing = IconSet.UIBig[item.icon];
  const GreenIcon = useCallback(() => <Drawing fill={colors.green} />, [Drawing]);
  return <ListItem icon={GreenIcon} title={item.title} handlePress={() => onPress(item)} />;
}
