export interface Measurement {
  name: string;
  measured: number;
  /** Highest accepted value of `measured`. */
  allowed?: number;
  /** The best possible value: the same without the app's own work, measured in the same run. */
  baseline: number;
  baselineIs: string;
  unit: 'ms' | 'kB' | 'MB';
  /**
   * Highest accepted ratio of `measured` to `baseline`. It lies about a quarter above the usual
   * ratio, because the same build varies that much from run to run.
   */
  maxRatio?: number;
}

export const median = (values: number[]) => percentile(values, 50);

export const percentile = (values: number[], percent: number) =>
  values.toSorted((a, b) => a - b)[Math.floor((values.length * percent) / 100)];
