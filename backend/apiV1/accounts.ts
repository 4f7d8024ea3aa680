import type * as operations from '@/api/apiV1/sdk.gen';
import type {Handlers} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import {
  changeProfile,
  requireUnusedUsername,
  profileOf,
  removeUser,
  saveProfile,
} from '../people/profiles';
import type {SignIn} from '../signIn/signIn';

export const accounts: Handlers<typeof operations> = {
  /** For users who sign up with Google or Apple, the app sends a random password. */
  postApiV1Users: ({state, signIn, body}) => {
    const {emailAddress: email, password, screenName: username} = body;
    requireUnusedEmail(signIn, email);
    requireUnusedUsername(state, username);
    if (password.length < MIN_PASSWORD_LENGTH || password !== body.confirmPassword) {
      refuse(400, 400, 'The password is too short or was repeated wrongly');
    }
    const {localId: id} = signIn.addAccount({email, password, displayName: username});
    const {firstName, lastName, gender, language} = body;
    saveProfile(state, {
      id,
      email,
      username,
      roles: ['USER'],
      personalData: {firstName, lastName, gender, language, country: ''},
      createdAt: new Date().toISOString(),
    });
    return [201, undefined];
  },

  postApiV1ValidateUser: ({state, signIn, body: {emailAddress, screenName}}) => {
    if (emailAddress != null) requireUnusedEmail(signIn, emailAddress);
    if (screenName != null) requireUnusedUsername(state, screenName);
    return [204];
  },

  getApiV1MeProfile: (request) => {
    const {username, personalData} = profileOf(request, request.user);
    const {firstName, lastName} = personalData;
    return [200, {screenName: username, firstName, lastName}];
  },

  patchApiV1MeProfile: (request) => {
    const {screenName: username, ...names} = request.body;
    changeProfile(request, profileOf(request, request.user), {username, ...names});
    return [204];
  },

  deleteApiV1MeProfile: (request) => {
    removeUser(request, request.user.id);
    return [204];
  },

  getWebMeProfile: ({origin}) => [200, {url: `${origin}/services/website/embed/profile`}],
  getWebPois: ({origin}) => [200, {url: `${origin}/services/website/embed/new-location`}],
};

/** The sign-in service has the same minimum. */
const MIN_PASSWORD_LENGTH = 6;

const requireUnusedEmail = (signIn: SignIn, email: string) => {
  if (!/^\S+@\S+\.\S+$/.test(email)) refuse(400, 400, 'This is no e-mail address');
  if (signIn.findByEmail(email)) refuse(409, 409, 'This e-mail address has an account');
};
