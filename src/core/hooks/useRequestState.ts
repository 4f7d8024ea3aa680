import {useState} from 'react';

type RequestState = {isLoading: boolean; error?: unknown};

/** Loading state and error of one request. The setters have a stable identity. */
export function useRequestState(isInitiallyLoading = false) {
  const [{isLoading, error}, setState] = useState<RequestState>({isLoading: isInitiallyLoading});
  const [setters] = useState(() => ({
    /** Also forgets an earlier error. */
    doSetLoading: (next: boolean) =>
      setState((previous) =>
        previous.isLoading === next && previous.error === undefined ? previous : {isLoading: next},
      ),
    doSetError: (next: unknown) => setState({isLoading: false, error: next}),
  }));
  return [isLoading, error, setters] as const;
}
