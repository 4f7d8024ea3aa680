import {useState} from 'react';
import {useRoute} from '@react-navigation/native';

type Searched = {data?: {title?: string; name?: string}; name?: string};

/** The name of the place that this screen was opened with, until the traveller clears it. */
export function useSearchedText() {
  const params = useRoute().params as Searched | undefined;
  const [cleared, setCleared] = useState<Searched>();
  const text = params && params !== cleared ? titleOf(params) : undefined;
  return [text, () => setCleared(params)] as const;
}

const titleOf = ({data, name}: Searched) =>
  (data?.title || data?.name || name)
    ?.split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
