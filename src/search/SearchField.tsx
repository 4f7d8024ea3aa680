import {useState} from 'react';
import {useRoute} from '@react-navigation/native';
import {InputField} from './InputField';

type Props = {
  /** Already translated, not a message id. Default: "Search". */
  placeholder?: string;
  testId: string;
  /** Opens the search screen with this text. */
  onPress: (text?: string) => void;
};

/** The field above a map or a list. It shows the current place, and opens the search screen. */
export function SearchField({placeholder, testId, onPress}: Props) {
  const [text, clearText] = useSearchedText();
  return (
    <InputField
      containerClassName="flex-1"
      value={text}
      placeholder={placeholder}
      showBorder={false}
      addShadow
      clearButton
      testProps={{id: testId}}
      onPress={() => onPress(text)}
      onPressClear={() => {
        clearText();
        onPress();
      }}
    />
  );
}

type SearchedParams = {data?: {title?: string; name?: string}; name?: string};

/** The name of the place that this screen was opened with, until the traveller clears it. */
function useSearchedText() {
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
