import {useIntl} from '@/i18n/IntlProvider';

/** Gives the function that writes "3 sights". */
export function useSightCount() {
  const {formatMessage} = useIntl();
  return (stops: number) =>
    formatMessage(stops > 1 ? 'routes.details.header.stops' : 'routes.details.header.stop', {
      stops,
    });
}
