/** Keeps what was made for the latest questions. Who asks while it is being made waits for the same answer. */
export const remember = <Question extends (string | number)[], Answer>(
  limit: number,
  make: (...question: Question) => Answer,
) => {
  const made = new Map<string, Answer>();
  return (...question: Question) => {
    const key = question.join('\n');
    const answer = made.get(key) ?? make(...question);
    // A Map keeps the order of insertion, so the first key is the one that was asked for the longest ago.
    made.delete(key);
    made.set(key, answer);
    if (made.size > limit) made.delete(made.keys().next().value!);
    return answer;
  };
};

/** Makes something when it is first asked for, and only then. */
export const once = <T>(make: () => T) => {
  let made: {value: T} | undefined;
  return () => (made ??= {value: make()}).value;
};
