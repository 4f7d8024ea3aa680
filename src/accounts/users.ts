import type {CreateUserProfileRequest, Profile} from '@/api/apiV1/types.gen';
import type {EmailCheck} from '@/api/emailValidation/types.gen';
import {reset} from '@/core/appActions';
import {createResolvableActionsDomain, type ActionOf} from '@/core/store/actions';
import {createDraftReducer, getSlice, type RootState} from '@/core/store/draftReducer';

type UsersState = Profile & {profilePageUrl?: string; addPOIPageUrl?: string};

/** The data of a new account. The workflow adds the app's language. */
export type NewUser = Omit<CreateUserProfileRequest, 'language'>;

/** The response of the validation service, or only `skipEmailValidation` if it wasn't available. */
export type EmailCheckResult = Partial<EmailCheck> & {skipEmailValidation?: true};

/** The key of a secure item that earlier versions of the app may have stored. */
export const USER_PROFILE_FILE_KEY = 'user_profile';

const createRequest = createResolvableActionsDomain('users');
const none = () => ({});
const reject = (error: unknown) => ({error});

export const [create, createSuccess, createFail] = createRequest('create', {
  init: (user: NewUser) => ({user}),
  resolve: none,
  reject,
});

const checkEmail = {init: (emailAddress: string) => ({emailAddress}), reject};
const resolveWithResult = (result: EmailCheckResult) => ({result});

/** Succeeds if there is no account with this address. */
export const [validateEmailAddress, validateEmailAddressSuccess, validateEmailAddressFail] =
  createRequest('validateEmail', {...checkEmail, resolve: none});
/**
 * No screen sends this request yet: joining sends the next one, which does both checks. This one
 * only asks the validation service whether mail to the address will arrive.
 */
export const [
  validateEmailAddressWithApiLayer,
  validateEmailAddressWithApiLayerSuccess,
  validateEmailAddressWithApiLayerFail,
] = createRequest('validateEmailWithApiLayer', {...checkEmail, resolve: resolveWithResult});
/** Both checks: first whether the address is free, then whether it works. */
export const [
  validateEmailAddressWithApiLayerAndMendix,
  validateEmailAddressWithApiLayerAndMendixSuccess,
  validateEmailAddressWithApiLayerAndMendixFail,
] = createRequest('validateEmailWithApiLayerAndMendix', {
  ...checkEmail,
  resolve: resolveWithResult,
});

/** Succeeds while the name is free and has no spaces. */
export const [validateScreenName, validateScreenNameSuccess, validateScreenNameFail] =
  createRequest('validateScreenName', {
    init: (screenName: string) => ({screenName}),
    resolve: none,
    reject,
  });

// No screen uses the rest of this file yet. Screens read and change the profile with `useProfile`,
// and delete the account with `useDeleteAccount`.

export const [fetchProfile, fetchProfileSuccess, fetchProfileFail] = createRequest('fetchProfile', {
  init: none,
  resolve: ({screenName, firstName, lastName}: Profile) => ({screenName, firstName, lastName}),
  reject,
});
export const [updateProfile, updateProfileSuccess, updateProfileFail] = createRequest(
  'updateProfile',
  {init: (profile: Profile) => ({profile}), resolve: none, reject},
);

const page = {init: none, resolve: (url: string) => ({url}), reject};
export const [fetchProfilePage, fetchProfilePageSuccess, fetchProfilePageFail] = createRequest(
  'fetchProfilePage',
  page,
);
export const [fetchAddPOIPage, fetchAddPOIPageSuccess, fetchAddPOIPageFail] = createRequest(
  'fetchAddPOIPage',
  page,
);

/** Deletes the account and logs out. */
export const [deleteUser, deleteUserSuccess, deleteUserFail] = createRequest('deleteUser', {
  init: none,
  resolve: none,
  reject,
});

const initialState: UsersState = {};

export const reducer = createDraftReducer<UsersState>(
  'user',
  {
    [String(fetchProfileSuccess)]: (draft, profile: ActionOf<typeof fetchProfileSuccess>) => {
      draft.screenName = profile.screenName;
      draft.firstName = profile.firstName;
      draft.lastName = profile.lastName;
    },
    [String(fetchProfilePageSuccess)]: (draft, {url}: ActionOf<typeof fetchProfilePageSuccess>) => {
      draft.profilePageUrl = url;
    },
    [String(fetchAddPOIPageSuccess)]: (draft, {url}: ActionOf<typeof fetchAddPOIPageSuccess>) => {
      draft.addPOIPageUrl = url;
    },
    [String(reset)]: () => initialState,
  },
  initialState,
);

const getState = getSlice(reducer);
/** @unused */
export const getScreenName = (state: RootState) => getState(state).screenName;
/** @unused */
export const getFirstName = (state: RootState) => getState(state).firstName;
/** @unused */
export const getLastName = (state: RootState) => getState(state).lastName;
/** @unused */
export const getProfilePageUrl = (state: RootState) => getState(state).profilePageUrl;
/** @unused */
export const getAddPOIPageUrl = (state: RootState) => getState(state).addPOIPageUrl;
