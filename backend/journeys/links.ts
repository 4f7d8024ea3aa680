import {slug} from '../search/names';

/** The public path of a journey. It starts with "traveller" if the user has no username. */
export const linkTo = (username: string, name: string, number: number) =>
  `${username || 'traveller'}/journeys/${[slug(name), number].filter(Boolean).join('-')}`;
