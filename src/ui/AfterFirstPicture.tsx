import type {PropsWithChildren} from 'react';
import {useAfterFirstPicture} from '@/core/hooks/useAfterFirstPicture';

/** Holds parts of a screen that its first picture can do without. They come right after it, and nothing around them is drawn again. */
export const AfterFirstPicture = ({children}: PropsWithChildren) =>
  useAfterFirstPicture() ? children : null;
