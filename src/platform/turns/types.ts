/** Starts the work when all earlier work of this name has ended, also that of other tabs. Who waits can give up. */
export type InTurn = <Result>(
  name: string,
  work: () => Promise<Result>,
  signal?: AbortSignal,
) => Promise<Result>;
