import {useCallback, useEffect, useState} from 'react';
import {log} from '@/core/log';
import {getItemorDefault, removeItem, updateItem} from '@/core/storage';

type List<Item> = readonly Item[];

/**
 * A small list that is stored on the phone. Each change starts from the stored list, not from the
 * state, so that changes made early or on another screen aren't lost. Failures are logged with the
 * given texts and leave the list as it was.
 */
export function useStoredList<Item>(key: string, loadErrorMessage: string) {
  const [items, setItems] = useState<List<Item>>([]);

  useEffect(() => {
    void runAndLogErrors(loadErrorMessage, async () =>
      setItems(parse(await getItemorDefault(key, ''))),
    );
  }, [key, loadErrorMessage]);

  const change = useCallback(
    (edit: (stored: List<Item>) => List<Item>, errorMessage: string) =>
      runAndLogErrors(errorMessage, async () => {
        let next: List<Item> = [];
        await updateItem<string>(key, (text) => {
          next = edit(parseOrEmpty(text));
          return JSON.stringify(next);
        });
        setItems(next);
      }),
    [key],
  );

  const clear = useCallback(
    (errorMessage: string) =>
      runAndLogErrors(errorMessage, async () => {
        await removeItem(key);
        setItems([]);
      }),
    [key],
  );

  return {items, change, clear};
}

const runAndLogErrors = async (errorMessage: string, task: () => Promise<void>) => {
  try {
    await task();
  } catch (error) {
    log.error(errorMessage, error);
  }
};

const parse = <Item>(text?: string): List<Item> => (text ? JSON.parse(text) : []);

/** An unreadable list counts as empty, so that the traveller can save again. */
const parseOrEmpty = <Item>(text?: string): List<Item> => {
  try {
    return parse(text);
  } catch {
    return [];
  }
};
