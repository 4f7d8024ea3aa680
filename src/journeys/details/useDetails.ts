import {useState} from 'react';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {MAX_TAGS} from '../overview/filters/TagFilters';

export type Visibility = 'public' | 'private';
export type Details = ReturnType<typeof useDetails>;

/** The tags and visibility chosen in the form, before they are saved. */
export function useDetails({tags = [], isPublic}: Pick<JourneyResponse, 'tags' | 'isPublic'>) {
  const {logEvent} = useAnalytics();
  const [selectedTags, setSelectedTags] = useState(() => tags.flatMap(({id}) => id || []));
  const [visibility, setVisibility] = useState<Visibility>(isPublic ? 'public' : 'private');
  return {
    selectedTags,
    toggleTag: (id: string, tagName: string) => {
      const isSelected = selectedTags.includes(id);
      if (!isSelected && selectedTags.length >= MAX_TAGS) return;
      logEvent(
        isSelected
          ? ANALYTICS_EVENT.JOURNEYS_DETAILS_TAG_DESELECT
          : ANALYTICS_EVENT.JOURNEYS_DETAILS_TAG_SELECT,
        {tagName},
      );
      setSelectedTags(
        isSelected ? selectedTags.filter((tag) => tag !== id) : [...selectedTags, id],
      );
    },
    visibility,
    selectVisibility: (wanted: Visibility) => {
      logEvent(
        wanted === 'public'
          ? ANALYTICS_EVENT.JOURNEYS_DETAILS_SWITCHTOPUBLIC
          : ANALYTICS_EVENT.JOURNEYS_DETAILS_SWITCHTOPRIVATE,
      );
      setVisibility(wanted);
    },
    /** The same values in the format of the API. */
    request: {tags: selectedTags, isPublic: visibility === 'public'},
  };
}
