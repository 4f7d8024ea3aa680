import {useIntl} from '@/i18n/IntlProvider';
import {useListFormParams} from './useListFormParams';

/** The name of a copy includes the original list's owner. */
export function useInitialValues() {
  const {formatMessage} = useIntl();
  const {favList, sharedList} = useListFormParams();
  const owner = {username: sharedList?.sharedBy.displayName ?? ''};
  const nameOfCopy =
    sharedList?.name &&
    `${sharedList.name} (${formatMessage('favorites.shared.shared-by', owner)})`;
  return {
    name: favList?.name ?? nameOfCopy ?? '',
    description: (favList ?? sharedList)?.description ?? '',
  };
}
