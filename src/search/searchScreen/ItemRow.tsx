import {isSite} from './suggestedItem';
import {SearchSuggestionPlace} from './SearchSuggestionPlace';
import {SearchSuggestionPoi, type ItemRowProps} from './SearchSuggestionPoi';

export const ItemRow = (props: ItemRowProps) =>
  isSite(props.item) ? <SearchSuggestionPoi {...props} /> : <SearchSuggestionPlace {...props} />;
