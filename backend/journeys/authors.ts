import {profileById} from '../people/profiles';
import {findTraveller} from '../people/travellers';
import type {State} from '../state';
import type {Journey} from './model';

/** `username` is empty if the author never chose one. */
export const authorOf = (state: State, {userId, by}: Pick<Journey, 'userId' | 'by'>) => {
  const {
    username = '',
    picture,
    personalData,
  } = (by ? findTraveller(by) : profileById(state, userId)) ?? {};
  return {
    id: userId,
    username,
    picture,
    firstName: personalData?.firstName ?? '',
    country: personalData?.country || undefined,
  };
};
