const VIDEO =
  /(?:https?:\/\/)?(?:www\.)?(?:youtube(?:-nocookie)?\.com\/(?:watch\?(?:[^#\s]*&)?v=|embed\/)|youtu\.be\/)([\w-]{11})/;

/** The id of the video that a YouTube link leads to, or an empty string. */
export const toVideoId = (link?: string | null) => VIDEO.exec(link ?? '')?.[1] ?? '';

/** The page with nothing but the player. This host sets no cookies before the video is started. */
export const toPlayerUrl = (videoId: string) =>
  `https://www.youtube-nocookie.com/embed/${videoId}?playsinline=1&rel=0`;
