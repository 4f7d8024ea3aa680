import {useIntl} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {Text} from '@/ui/designSystem/Text';

/** The title of a group of filters. `children` is a message id. */
export function GroupTitle({children}: {children: string}) {
  const {formatMessage} = useIntl();
  return (
    <Text role="heading" size="lg" weight="semibold" className="shrink leading-[1.5rem]">
      {formatMessage(dynamicId(children))}
    </Text>
  );
}
