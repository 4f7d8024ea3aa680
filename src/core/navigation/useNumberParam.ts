import {useNavigationParam} from './useNavigationParam';

/** A number in the route's parameters, or 0. In browsers it comes from the URL, as a string. */
export const useNumberParam = (name: string) => Number(useNavigationParam(name, 0));
