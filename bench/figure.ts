export interface Figure {
  name: string;
  measured: number;
  /** What it may be, in the same unit. */
  allowed?: number;
  /** What can't be beaten, measured in the same run. */
  limit: number;
  limitIs: string;
  unit: 'ms' | 'kB' | 'MB';
  /** The ratio of the two that we allow ourselves. */
  most?: number;
}

export const median = (values: number[]) => percentile(values, 50);

export const percentile = (values: number[], percent: number) =>
  values.toSorted((a, b) => a - b)[Math.floor((values.length * percent) / 100)];
