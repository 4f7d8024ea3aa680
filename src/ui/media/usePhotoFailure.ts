import {log} from '@/core/log';
import {useIntl} from '@/i18n/IntlProvider';
import {NoAccess} from '@/platform/photos/NoAccess';
import {toast} from '../toast';

/** Handles the errors of `platform/photos`. A toast says where to grant a missing permission. */
export function usePhotoFailure() {
  const {formatMessage} = useIntl();
  return (error: unknown) => {
    if (error instanceof NoAccess) {
      toast.show({type: 'error', text1: formatMessage(`error.permission.${error.to}`)});
    } else log.error('Upload photo error', error);
  };
}
