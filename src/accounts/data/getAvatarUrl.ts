/** The URL of a profile picture, in the width that avatars need. */
export const getAvatarUrl = (picture: {url?: string | null} | null | undefined) =>
  picture?.url ? `${picture.url}?width=517` : undefined;
