import type {ReactNode} from 'react';

interface Paint {
  fill?: string;
  fillRule?: 'evenodd';
  stroke?: string;
  strokeWidth?: number;
  strokeLinejoin?: 'round';
  opacity?: number;
}

export interface SvgProps extends Paint {
  width: number;
  height: number;
  viewBox: string;
  className?: string;
  testID?: string;
  children: ReactNode;
}

export interface PathProps extends Paint {
  d: string;
  /** Such as "translate(16)". */
  transform?: string;
}

/** A whole drawing, given as text. */
export interface SvgXmlProps {
  xml: string;
  width: number | '100%';
  height: number | '100%';
}
