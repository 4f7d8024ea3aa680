import type {AccountRole, PersonalData, UpdateUserRequest} from '@/api/apiV2/types.gen';
import type {Backend} from '../contract/backend';
import type {ServiceRequest, User} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import type {State} from '../state';
import type {Person} from '../world/model';

/** A traveller with an account. */
export interface Profile {
  /** The same id as in the sign-in service. */
  id: string;
  email: string;
  /** The public name, under which others can find this traveller. */
  username: string;
  roles: readonly AccountRole[];
  personalData: Omit<PersonalData, 'profilePicture'>;
  /** Path of the picture at this server. */
  picture?: string;
  showsJourneys?: boolean;
  /** The sitecodes of the sites that this user manages as their host. */
  siteCodes?: readonly number[];
  createdAt: string;
}

const profilesIn = (state: State) => state.collection<Profile>('profiles');

/** Anonymous users and those without a username have no profile yet, and get a default one. */
export const profileOf = (
  {state, locale}: Pick<ServiceRequest, 'state' | 'locale'>,
  {id, email = ''}: User,
): Profile =>
  profilesIn(state).get(id) ?? {
    id,
    email,
    username: email.split('@')[0],
    roles: ['USER'],
    personalData: {firstName: '', lastName: '', country: '', language: locale},
    createdAt: new Date().toISOString(),
  };

export const profileById = (state: State, id: string) => profilesIn(state).get(id);

export const findProfile = (state: State, username: string) =>
  [...profilesIn(state).values()].find((profile) => equalsIgnoringCase(profile.username, username));

/** The user as shown next to their reviews, photos and lists. */
export const authorOf = (state: State, userId: string): Person => {
  const {username = '', picture} = profilesIn(state).get(userId) ?? {};
  return {name: username, avatar: picture};
};

export const saveProfile = (state: State, profile: Profile) => {
  profilesIn(state).set(profile.id, profile);
  return profile;
};

/** Usernames are part of URLs, so they can't contain spaces. */
export const requireUnusedUsername = (state: State, username: string) => {
  if (!username || /\s/.test(username)) refuse(400, 400, 'A username has no blanks');
  if (findProfile(state, username)) refuse(409, 409, `The username ${username} is taken`);
};

/** Missing fields keep their old value, and so does null. */
export const changeProfile = (
  {state}: Pick<Backend, 'state'>,
  profile: Profile,
  changes: UpdateUserRequest,
) => {
  const {email, username, showJourneys, ...details} = changes;
  if (email && !equalsIgnoringCase(email, profile.email))
    refuse(400, 400, 'The e-mail address stays');
  if (showJourneys != null) refuse(403, 403, 'Only administrators decide who shows journeys');
  if (username && !equalsIgnoringCase(username, profile.username))
    requireUnusedUsername(state, username);

  const given = Object.entries(details).filter(([, value]) => value != null);
  const motorhomeEntries = given.filter(([name]) => name.startsWith(PREFIX));
  const personalData = {
    ...profile.personalData,
    ...Object.fromEntries(given.filter((entry) => !motorhomeEntries.includes(entry))),
  };
  if (motorhomeEntries.length) {
    personalData.motorhome = {
      ...(personalData.motorhome ?? unknownMotorhome),
      ...Object.fromEntries(motorhomeEntries.map(([name, value]) => [withoutPrefix(name), value])),
    };
  }
  return saveProfile(state, {...profile, username: username ?? profile.username, personalData});
};

/** Refuses requests of anonymous users. */
export const requireAccount = ({isAnonymous}: User, code = 403) => {
  if (isAnonymous) refuse(403, code, 'This needs an account');
};

/** Deletes an account and everything that its user has made. */
export const removeUser = ({state, signIn}: Pick<Backend, 'state' | 'signIn'>, userId: string) => {
  for (const name of OWNED_COLLECTIONS) {
    const records = state.collection<{userId: string}>(name);
    for (const [id, record] of records) if (record.userId === userId) records.delete(id);
  }
  profilesIn(state).delete(userId);
  signIn.removeAccount(userId);
};

const OWNED_COLLECTIONS = [
  'favouriteLists',
  'reviews',
  'photos',
  'pictures',
  'journeys',
  'journeyHearts',
  'journeyReactions',
  'journeyUploads',
  'bookings',
];

const equalsIgnoringCase = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

const PREFIX = 'motorhome';
/** "motorhomeAssemblyYear" is the `assemblyYear` of the motorhome. */
const withoutPrefix = (name: string) =>
  name.charAt(PREFIX.length).toLowerCase() + name.slice(PREFIX.length + 1);

const unknownMotorhome = {
  brand: '',
  model: '',
  type: '',
  chassis: 'UNKNOWN',
  category: 'UNKNOWN',
  possession: 'UNKNOWN',
} as const;
