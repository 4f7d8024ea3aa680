import {useShowMicroCampings} from '@/core/remoteFlags';
import {useIntl} from '@/i18n/IntlProvider';

/** The headers of every request to the search service. */
export function useSearchHeaders() {
  const {locale} = useIntl();
  const showsMicroCampings = useShowMicroCampings();
  return {
    'accept-language': locale,
    ...(showsMicroCampings && {'x-feature-flags': 'microcamping'}),
  };
}
