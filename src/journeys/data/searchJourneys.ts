import {getSearch} from '@/api/journeysSearch';
import type {Locale} from '@/core/configs/configsSlice';
import {answerOf} from './answerOf';
import type {JourneysQuery} from './journeysQuery';

export const searchJourneys = (query: JourneysQuery, locale: Locale) =>
  answerOf(getSearch({query, headers: {'Accept-Language': locale}}));
