import type {PropsWithChildren} from 'react';
import {useAfterFirstPicture} from '@/core/hooks/useAfterFirstPicture';

/** Mounts its children after the first render, so that the rest of the screen appears sooner. */
export const AfterFirstPicture = ({children}: PropsWithChildren) =>
  useAfterFirstPicture() ? children : null;
