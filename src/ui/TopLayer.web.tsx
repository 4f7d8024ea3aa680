import type {ReactNode} from 'react';
import {createPortal} from 'react-dom';

/** Renders into the page's body, as modals do: only there can its children lie above them. */
export const TopLayer = ({children}: {children: ReactNode}) =>
  createPortal(children, document.body);
