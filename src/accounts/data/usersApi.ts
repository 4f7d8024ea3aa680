import type {CreateUserProfileRequest, Profile, WebPage} from '@/api/apiV1/types.gen';
import type {EmailCheck} from '@/api/emailValidation/types.gen';
import {request} from '@/api/requestV1';
import {get} from '@/core/configRegistry';

const userRequestOptions = {withAuthentication: true, withLocale: false};

export const createUser = (data: CreateUserProfileRequest) =>
  request('POST', '/api/v1/users', {data});

/** Fails when the address has an account. */
export const validateEmailAddress = (emailAddress: string) =>
  request('POST', '/api/v1/validateUser', {data: {emailAddress}});

/** Fails if the name is taken. */
export const validateScreenName = (screenName: string) =>
  request('POST', '/api/v1/validateUser', {data: {screenName}});

export const validateEmailWithApiLayer = (email: string) =>
  request<EmailCheck>('GET', '/email_verification/check', {
    baseURL: get('EMAIL_VALIDATION_BASE_URL'),
    headers: {apiKey: get('API_LAYER_TOKEN') ?? ''},
    params: {email},
    withLocale: false,
    timeout: 10_000,
  });

// No screen uses the rest of this file yet: see `users.ts`.

export const fetchProfile = () => request<Profile>('GET', '/api/v1/me/profile', userRequestOptions);

export const updateProfile = (data: Profile) =>
  request('PATCH', '/api/v1/me/profile', {data, withAuthentication: true});

export const fetchProfilePage = () =>
  request<WebPage>('GET', '/web/me/profile', userRequestOptions);

export const fetchAddPOIPage = () => request<WebPage>('GET', '/web/pois', userRequestOptions);

export const deleteUser = () => request('DELETE', '/api/v1/me/profile', {withAuthentication: true});
