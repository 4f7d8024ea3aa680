/**
 * Returns a function that runs tasks one after the other, in the order of its calls. A task also runs
 * if the previous one has failed. Tasks with different keys don't wait for each other.
 */
export const createQueue = () => {
  const lastTasks = new Map<string, Promise<void>>();
  return <Result>(task: () => Promise<Result>, key = ''): Promise<Result> => {
    const result = (lastTasks.get(key) ?? Promise.resolve()).then(task);
    const end = () => {};
    lastTasks.set(key, result.then(end, end));
    return result;
  };
};
