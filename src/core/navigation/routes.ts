import type {NAVIGATORS, RouteName, RouteParams} from '../screens';

type NavigatorName = (typeof NAVIGATORS)[keyof typeof NAVIGATORS];

/** Params of a navigator: which of its screens to open, and that screen's params. */
export type NestedRoute =
  | {[Name in keyof Routes]: {screen: Name; params?: Routes[Name]; initial?: boolean}}[keyof Routes]
  | undefined;

type ParamsOf<Name> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : Name extends NavigatorName
    ? NestedRoute
    : undefined;

/** Every route with its parameters; `useNavigation()` knows them all. */
export type Routes = {[Name in RouteName | keyof RouteParams]: ParamsOf<Name>};

declare global {
  // React Navigation reads its types from here.
  namespace ReactNavigation {
    interface RootParamList extends Routes {}
  }
}
