import {unwrapResponse} from '@/api/unwrapResponse';
import {getV1Me, patchV1Me} from '@/api/apiV2';
import type {UpdateUserRequest, UserProfileResponse} from '@/api/apiV2/types.gen';
import {getId} from '@/core/auth';
import {log} from '@/core/log';
import {getNetworkMode, NetworkMode} from '@/core/network/networkSlice';
import {getItemorDefault, setItem} from '@/core/storage';
import type {RootState} from '@/core/store/draftReducer';

/** The storage key of the last profile from the backend, which the app shows offline. */
export const PROFILE_STORAGE_KEY = 'cached_user_profile';

type Headers = {'Accept-Language': string};
type GetState = () => RootState;

export async function fetchProfile(getState: GetState, headers: Headers) {
  const uid = getId(getState());
  if (getNetworkMode(getState()) === NetworkMode.OFFLINE) return readStoredProfile(uid);
  const data = await unwrapResponse(getV1Me({headers}), 'Error fetching profile');
  // Don't store the profile of a user who has logged out meanwhile.
  if (data && getId(getState()) === uid) {
    await setItem(PROFILE_STORAGE_KEY, data).catch((failure) =>
      log.error('Error storing profile in persistent storage:', failure),
    );
  }
  return data;
}

/** Calls `show` with the new profile, unless the user has changed meanwhile. */
export async function changeProfile(
  getState: GetState,
  headers: Headers,
  body: UpdateUserRequest,
  show: (profile: UserProfileResponse | undefined) => Promise<unknown>,
) {
  const uid = getId(getState());
  const data = await unwrapResponse(patchV1Me({headers, body}), 'Error updating profile');
  if (getId(getState()) !== uid) return data;
  await show(data);
  if (data) await setItem(PROFILE_STORAGE_KEY, data);
  return data;
}

const readStoredProfile = async (uid: string | undefined) => {
  const copy = await getItemorDefault<UserProfileResponse | null>(PROFILE_STORAGE_KEY, null);
  const isOfCurrentUser = !copy?.firebaseUid || copy.firebaseUid === uid;
  return isOfCurrentUser ? copy : null;
};
