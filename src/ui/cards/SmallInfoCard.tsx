import {View} from 'react-native';
import {cn} from '../cn';
import {Text} from '../designSystem/Text';
import {Icon} from '../Icon';
import {severities, type Severity} from './severities';

/** A notice of one sentence. The title is text, not a message id. */
export function SmallInfoCard({severity, title}: {severity: Severity; title: string}) {
  const severityStyle = severities[severity];
  return (
    <View
      className={cn(
        'flex-row items-center rounded-md border border-solid border-ui-outline p-3',
        severityStyle?.box,
      )}
    >
      {severityStyle && <Icon name={severityStyle.icon} fill={severityStyle.color} />}
      <Text className="flex-shrink pl-3 text-sm">{title}</Text>
    </View>
  );
}
