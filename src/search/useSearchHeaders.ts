import {useShowMicroCampings} from '@/core/remoteFlags';
import {useIntl} from '@/i18n/IntlProvider';

/** What every question to the search service says about the app that asks. */
export function useSearchHeaders() {
  const {locale} = useIntl();
  const showsMicroCampings = useShowMicroCampings();
  return {
    'accept-language': locale,
    ...(showsMicroCampings && {'x-feature-flags': 'microcamping'}),
  };
}
