import {useIntl} from '@/i18n/IntlProvider';

/** Returns a function that formats a count, such as "3 sights". */
export function useFormatSightCount() {
  const {formatMessage, isSingular} = useIntl();
  return (stops: number) => {
    const id = isSingular(stops) ? 'routes.details.header.stop' : 'routes.details.header.stops';
    return formatMessage(id, {stops});
  };
}
