import {foldText} from '@/core/foldText';

/** Prepares text for searches: lower case, without accents, with one space between words. */
export const normalizeText = (text: string) =>
  foldText(text)
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim();
