import {useIntl} from '@/i18n/IntlProvider';
import type {Crop} from '@/platform/photos/types';

/** Options that let the traveller crop a photo to this size. */
export function useCrop(width: number, height: number): Crop {
  const {formatMessage} = useIntl();
  const done = formatMessage('general.button.done');
  return {width, height, done, cancel: formatMessage('general.button.cancel')};
}
