import type {Contributor, Picture, Review as ReviewRecord} from '@/api/apiV1/types.gen';
import type {Locale, Person, Review} from '../world/model';

/** A review in the format of API v1. API v2 uses it only in the response to a new review. */
export const toReviewV1 = (
  {id, siteId, rating, originalLocale, texts, by, createdAt, modifiedAt}: Review,
  locale: Locale,
  origin: string,
) => ({
  id,
  poiId: siteId,
  rating,
  text: texts[locale],
  originalText: texts[originalLocale],
  originalLocale,
  createdDate: createdAt,
  modifiedDate: modifiedAt,
  user: toContributor(by, origin),
});

export const toReplyV1 = ({siteId, reply}: Review, locale: Locale): ReviewRecord | undefined =>
  reply && {
    id: reply.id,
    poiId: siteId,
    text: reply.texts[locale],
    originalText: reply.texts[reply.originalLocale],
    originalLocale: reply.originalLocale,
    createdDate: reply.createdAt,
    modifiedDate: reply.createdAt,
  };

export const toContributor = ({name, avatar}: Person, origin: string) =>
  ({
    screenName: name,
    profilePhoto: avatar ? toPicture(avatar, origin) : undefined,
  }) satisfies Contributor;

export const toPicture = (path: string, origin: string): Picture => ({
  url: new URL(path, origin).href,
});
