import {log} from '@/core/log';
import {useIntl} from '@/i18n/IntlProvider';
import {PermissionDeniedError} from '@/platform/photos/PermissionDeniedError';
import {toast} from '../toast';

/** Handles the errors of `platform/photos`. A toast says where to grant a missing permission. */
export function useHandlePhotoError() {
  const {formatMessage} = useIntl();
  return (error: unknown) => {
    if (error instanceof PermissionDeniedError) {
      toast.show({type: 'error', text1: formatMessage(`error.permission.${error.to}`)});
    } else log.error('Upload photo error', error);
  };
}
