export interface Figure {
  name: string;
  measured: number;
  /** What can't be beaten, measured in the same run. */
  limit: number;
  limitIs: string;
  unit: 'ms' | 'kB';
  /** The ratio of the two that we allow ourselves. */
  most?: number;
}

export const median = (values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
