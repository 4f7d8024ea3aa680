import type {ReactNode} from 'react';
import {createPortal} from 'react-dom';

/** Lifts its children over everything else: modals too are drawn straight into the page's body. */
export const OverWindow = ({children}: {children: ReactNode}) =>
  createPortal(children, document.body);
