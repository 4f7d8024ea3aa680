import {createAvatar} from '@dicebear/core';
import * as notionists from '@dicebear/notionists';
import {createCanvas, loadImage} from '@napi-rs/canvas';
import type {Looks} from './paths';

export const FACE_SIZE = 480;

/**
 * The face of an invented person, from drawings by Zoish (CC0). It is a PNG, because phones can't
 * show SVG everywhere.
 */
export const drawFace = async (looks: Looks, name: string, size: number) => {
  const avatar = createAvatar(notionists, {
    ...friendly,
    hair: hair[looks],
    backgroundColor: pastels,
    seed: name,
    size,
  });
  const canvas = createCanvas(size, size);
  canvas.getContext('2d').drawImage(await loadImage(Buffer.from(avatar.toString())), 0, 0);
  return canvas.encode('png');
};

const variants = (...numbers: number[]) =>
  numbers.map((number) => `variant${String(number).padStart(2, '0')}` as 'variant01');

const hair: Record<Looks, 'variant01'[]> = {
  woman: variants(2, 4, 8, 10, 20, 23, 28, 29, 36, 37, 39, 41, 45, 46, 47, 48, 57, 59),
  man: variants(1, 3, 5, 12, 13, 15, 18, 19, 21, 22, 25, 27, 31, 34, 35, 38, 42, 49, 54, 55, 56),
};

/** Friendly faces without sunglasses, gestures or icons on the shirt, for hosts and reviewers. */
const friendly: notionists.Options = {
  lips: variants(3, 14, 17, 22, 23, 25, 30),
  eyes: variants(3, 5),
  brows: variants(4, 9, 10, 12),
  glasses: variants(3, 8, 11),
  beardProbability: 0,
  bodyIconProbability: 0,
  gestureProbability: 0,
};

const pastels = ['bfe0e8', 'dcebcf', 'ffe9c7', 'f6d9cf', 'e4ddf0', 'd5e6dd'];
