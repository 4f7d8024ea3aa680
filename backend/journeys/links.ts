import {slug} from '../search/names';

/** The public path of a journey: who has an anonymous account has no username. */
export const linkTo = (username: string, name: string, number: number) =>
  `${username || 'traveller'}/journeys/${[slug(name), number].filter(Boolean).join('-')}`;
