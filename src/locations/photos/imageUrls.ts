import type {Contributor, Picture} from '@/api/apiV1/types.gen';

/** API v1 still returns URLs of the old image server. Both servers are build settings. */
export const replaceImageUrlDomain = (url: string) => {
  const old = process.env.EXPO_PUBLIC_IMAGES_OLD_URL;
  const current = process.env.EXPO_PUBLIC_IMAGES_URL;
  return old && current ? url.replace(old, () => current) : url;
};

export const replaceCoverPhotoDomain = <Item extends {coverPhoto?: Picture}>(item: Item): Item =>
  item.coverPhoto?.url ? {...item, coverPhoto: replacePictureDomain(item.coverPhoto)} : item;

/** For reviews and photos, which contain their author. */
export const replaceProfilePhotoDomain = <Item extends {user?: Contributor}>(item: Item): Item =>
  item.user?.profilePhoto?.url
    ? {...item, user: {...item.user, profilePhoto: replacePictureDomain(item.user.profilePhoto)}}
    : item;

const replacePictureDomain = (picture: Picture): Picture => ({
  ...picture,
  url: replaceImageUrlDomain(picture.url),
});
