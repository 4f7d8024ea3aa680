import {loadAuth} from '@/platform/auth';

type Headers = {
  get(name: string): unknown;
  set(name: string, value: string): unknown;
  delete(name: string): unknown;
};

/** Callers send the token they last saw; in its place goes the valid one, or none once that user has left. */
export async function renewToken(headers: Headers) {
  if (!headers.get('Authorization')) return;
  const token = await (await loadAuth()).getIdToken();
  if (token === null) headers.delete('Authorization');
  else if (token) headers.set('Authorization', `Bearer ${token}`);
}
