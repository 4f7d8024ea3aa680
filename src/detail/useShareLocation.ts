import {getWebsiteUrl} from '@/api/localeMapping';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {shareText} from '@/ui/shareText';

/** Gives the function that shares the site's page on the website, in the traveller's language. */
export function useShareLocation() {
  const {locale, formatMessage} = useIntl();
  const {poiV1} = useLocationBySitecodeParam();
  return () => {
    // The website finds a site by its number alone, too.
    const page = poiV1?.permalink ?? `/${poiV1?.sitecode}`;
    const url = getWebsiteUrl(locale, page);
    return shareText(formatMessage('poi.details.header.shareTemplate', {url}));
  };
}
