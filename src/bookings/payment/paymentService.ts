import type {StatusResponse} from '@/api/bexora/types.gen';
import {createHttpClient} from '@/api/httpClient';
import {get} from '@/core/configRegistry';

/** Asks the payment service. Its errors hold nothing that was sent, so the key gets into no log. */
export const paymentServiceClient = createHttpClient();

/** What the service knows the app by. Only for requests to the service itself. */
export const getKeyHeader = (): Record<string, string> => {
  const key = get('BEXORA_PRIVATE_KEY');
  return key ? {'X-Tarvio-Private-Key': key} : {};
};

/** What a traveller who is there can do at the site. */
export async function getPOIBookingStatus(bexoraId: string, latitude: number, longitude: number) {
  const query = `bexora_id=${bexoraId}&latitude=${latitude}&longitude=${longitude}`;
  const {data} = await paymentServiceClient.get<StatusResponse>(`/tarvio/locations/get?${query}`, {
    baseURL: get('BEXORA_BASE_URL'),
    headers: getKeyHeader(),
  });
  return data;
}
