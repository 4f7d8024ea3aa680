import {get} from '@/core/configRegistry';
import {log} from '@/core/log';

/** Reports that a link in an e-mail was pressed. The mail service isn't ours: it gets no token. */
export async function postCustomerIOEmailLinkId(linkId: string) {
  const service = get('CUSTOMERIO_EMAIL_TRACKING_URL');
  if (!service) return log.warn('CustomerIO email tracking URL not configured');
  try {
    const url = `${service}/click/${encodeURIComponent(linkId)}`;
    const {ok, status, statusText} = await fetch(url, {method: 'POST'});
    if (!ok) log.warn(`CustomerIO email tracking request failed: ${status} ${statusText}`);
  } catch (error) {
    log.error('Failed to track CustomerIO email link:', error);
  }
}
