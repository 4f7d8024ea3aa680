/**
 * Runs `work` when all earlier work with the same name has finished, also in other browser tabs.
 * Abort `signal` to stop waiting.
 */
export type RunExclusively = <Result>(
  name: string,
  work: () => Promise<Result>,
  signal?: AbortSignal,
) => Promise<Result>;
