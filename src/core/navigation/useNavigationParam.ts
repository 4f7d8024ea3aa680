import {useContext} from 'react';
import {NavigationRouteContext} from '@react-navigation/native';

/** A parameter of the current route; 0, false and the empty text count as absent. */
export function useNavigationParam<Value>(name: string): Value | undefined;
export function useNavigationParam<Value>(name: string, defaultValue: Value): Value;
export function useNavigationParam<Value>(name: string, defaultValue?: Value) {
  const params = useContext(NavigationRouteContext)?.params as Record<string, Value> | undefined;
  return params?.[name] || defaultValue;
}
