import {View} from 'react-native';
import type {MessageId} from '@/i18n/messageIds';
import {cn} from '../cn';
import {Paragraph} from '../text/Paragraph';

type Props = {text: MessageId; className?: string};

/** A box that says why there is nothing to show or to do here. */
export const EmptyActionView = ({text, className}: Props) => (
  <View className={cn('rounded-[20px] border border-ui-outline bg-white p-4', className)}>
    <Paragraph>{text}</Paragraph>
  </View>
);
