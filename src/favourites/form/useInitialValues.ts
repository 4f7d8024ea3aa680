import {useIntl} from '@/i18n/IntlProvider';
import {useListTask} from './useListTask';

/** A copy says whose list it was. */
export function useInitialValues() {
  const {formatMessage} = useIntl();
  const {favList, sharedList} = useListTask();
  const owner = {username: sharedList?.sharedBy.displayName ?? ''};
  const nameOfCopy =
    sharedList?.name &&
    `${sharedList.name} (${formatMessage('favorites.shared.shared-by', owner)})`;
  return {
    name: favList?.name ?? nameOfCopy ?? '',
    description: (favList ?? sharedList)?.description ?? '',
  };
}
