import type {StatusResponse} from '@/api/bexora/types.gen';
import {createHttpClient} from '@/api/httpClient';
import {get} from '@/core/configRegistry';

/** The errors of this client omit the request, so the key can't get into logs. */
const paymentServiceClient = createHttpClient();

/** Identifies the app to the payment service. Never send this key anywhere else. */
export const getKeyHeader = (): Record<string, string> => {
  const key = get('BEXORA_PRIVATE_KEY');
  return key ? {'X-Tarvio-Private-Key': key} : {};
};

/** What a traveller at this position can do at the site, such as check in. */
export async function getPOIBookingStatus(bexoraId: string, latitude: number, longitude: number) {
  const query = `bexora_id=${bexoraId}&latitude=${latitude}&longitude=${longitude}`;
  const {data} = await paymentServiceClient.get<StatusResponse>(`/tarvio/locations/get?${query}`, {
    baseURL: get('BEXORA_BASE_URL'),
    headers: getKeyHeader(),
  });
  return data;
}
