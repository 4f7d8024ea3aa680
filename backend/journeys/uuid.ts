import {createHash} from 'node:crypto';

/** The same id for the same name at every start. */
export const uuidOf = (name: string) =>
  createHash('sha1')
    .update(name)
    .digest('hex')
    .replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12}).*$/, '$1-$2-5$3-8$4-$5');

/** The id of an invented journey, by the number at the end of its links. */
export const idOfJourney = (number: number) => uuidOf(`journey ${number}`);
