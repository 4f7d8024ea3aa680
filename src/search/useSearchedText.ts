import {useState} from 'react';
import {useRoute} from '@react-navigation/native';

type SearchedParams = {data?: {title?: string; name?: string}; name?: string};

/** The name of the place that this screen was opened with, until the traveller clears it. */
export function useSearchedText() {
  const params = useRoute().params as SearchedParams | undefined;
  const [clearedParams, setClearedParams] = useState<SearchedParams>();
  const text = params && params !== clearedParams ? getTitle(params) : undefined;
  return [text, () => setClearedParams(params)] as const;
}

const getTitle = ({data, name}: SearchedParams) =>
  (data?.title || data?.name || name)
    ?.split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');
