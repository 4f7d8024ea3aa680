import type {PropsWithChildren} from 'react';
import {useIsAfterFirstRender} from '@/core/hooks/useIsAfterFirstRender';

/** Mounts its children after the first render, so that the rest of the screen appears sooner. */
export const AfterFirstRender = ({children}: PropsWithChildren) =>
  useIsAfterFirstRender() ? children : null;
