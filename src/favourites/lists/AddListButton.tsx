import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';

type Props = {onPress: () => void; className?: string};

export const AddListButton = ({onPress, className}: Props) => (
  <TRButton
    variant="CTAPineGreen"
    iconLeading="plus"
    title={useIntl().formatMessage('favorites.list.create')}
    className={className}
    onPress={onPress}
  />
);
