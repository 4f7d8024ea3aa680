import {useEffect, useRef, useState} from 'react';
import {useNavigation, usePreventRemove, useRoute, type RouteProp} from '@react-navigation/native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {Routes} from '@/core/navigation/routes';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import type {Photo} from '@/platform/photos/types';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {enrichJourneyItemsWithOsmTranslations} from '../data/placeNames';
import {useCreateJourney} from '../edit/useCreateJourney';
import {useSendCover} from '../edit/photos/useSendCover';
import type {DetailsValues} from './detailsRules';
import type {Details} from './useDetails';

type Stage =
  | {name: 'typing' | 'creating'}
  | {name: 'sendingCover' | 'done'; journey: {journeyId: string; permalink: string}};

/**
 * Creates a journey from the picked stops and opens it. Closing the screen before the response
 * cancels this.
 */
export function useSaveNewJourney() {
  const {params} = useRoute<RouteProp<Routes, 'createJourneyDetailsScreen'>>();
  const {locale} = useIntl();
  const {logEvent} = useAnalytics();
  const {createJourney} = useCreateJourney();
  const {sendCover} = useSendCover('general.button.skip');
  const [stage, setStage] = useState<Stage>({name: 'typing'});
  const creation = useRef<AbortController>(undefined);
  useEffect(() => () => creation.current?.abort(), []);

  // Going back would lead to the picked stops, where the user could save them a second time. Opens
  // the journey instead, while the upload of the cover continues.
  usePreventRemove(stage.name === 'sendingCover', () => {
    if (stage.name === 'sendingCover') setStage({...stage, name: 'done'});
  });
  useOpenJourney(stage.name === 'done' ? stage.journey : undefined);

  const save = useOneAtATime(async (details: DetailsValues & Details['request'], photo?: Photo) => {
    setStage({name: 'creating'});
    creation.current = new AbortController();
    const {signal} = creation.current;
    const {journeyItems, ...route} = params;
    const {id: journeyId, permalink} =
      (await createJourney(
        {
          ...details,
          ...route,
          journeyItems: await enrichJourneyItemsWithOsmTranslations(journeyItems, locale),
        },
        signal,
      )) ?? {};
    if (!journeyId || !permalink) return setStage({name: 'typing'});
    const journey = {journeyId, permalink};
    setStage({name: 'sendingCover', journey});
    const hasUploadFailed = !!photo && (await sendCover(journeyId, photo)).hasFailed;
    if (!hasUploadFailed) logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_SUCCESS);
    return setStage({name: 'done', journey});
  });
  return {save, isSaving: stage.name !== 'typing'};
}

/** Opens the new journey in place of the screens that created it. */
function useOpenJourney(journey?: {journeyId: string; permalink: string}) {
  const navigation = useNavigation<StackNavigation>();
  const open = useStableCallback((params: Routes['journeyDetailsScreen']) => {
    navigation.popTo(SCREENS.journeysOverview);
    navigation.navigate(SCREENS.journeyDetails, params);
  });
  useEffect(() => {
    if (journey) open({...journey, editMode: true});
  }, [journey, open]);
}

type StackNavigation = {
  popTo(name: string): void;
  navigate(name: string, params: Routes['journeyDetailsScreen']): void;
};
