import type {ReactNode} from 'react';
import {View} from 'react-native';
import {cn} from '../cn';
import {Icon} from '../Icon';
import {severities, type Severity} from './severities';

type Props = {severity: Severity; children: ReactNode};

/** A coloured box around any content. Its icon is the same for every severity. */
export const Alert = ({severity, children}: Props) => (
  <View
    className={cn(
      'flex flex-row items-center gap-3 rounded-md border border-solid border-ui-outline p-3',
      severities[severity]?.box,
    )}
  >
    <Icon name="info" size={20} />
    <View className="flex-1">{children}</View>
  </View>
);
