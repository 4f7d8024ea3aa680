import {authWorkflow} from '@/accounts/authWorkflow';
import {reducer as auth} from '@/core/auth';
import {reducer as configs} from '@/core/configs/configsSlice';
import {configsWorkflow} from '@/core/configs/configsWorkflow';
import {reducer as network} from '@/core/network/networkSlice';
import {networkWorkflow} from '@/core/network/networkWorkflow';
import {
  createRootReducer,
  createRootWorkflow,
  createStore as createAnyStore,
  type ReducerMap,
  type WorkflowMap,
} from '@/core/store/createStore';
import {i18nWorkflow} from '@/i18n/i18nWorkflow';
import {analyticsWorkflow} from '@/services/analytics/analyticsWorkflow';
import {customerioWorkflow} from '@/services/customerio/customerioWorkflow';
import {reducer as notifications} from '@/services/notifications/notificationsSlice';
import {notificationsWorkflow} from '@/services/notifications/notificationsWorkflow';
import {reducer as privacy} from '@/services/privacy/privacySlice';
import {privacyWorkflow} from '@/services/privacy/privacyWorkflow';
import {appWorkflow} from './appWorkflow';

/** The one store of the app: the root component makes it, nobody else does. */
export const createStore = () =>
  createAnyStore({
    reducer: createRootReducer(Reducers, appReducers),
    workflow: createRootWorkflow(appWorkflows),
  });

/** Selectors look a slice up by the text of its reducer. */
const byName = (...reducers: ReducerMap[string][]): ReducerMap =>
  Object.fromEntries(reducers.map((reducer) => [String(reducer), reducer]));

const Reducers = byName(configs, auth, network);
const appReducers = byName(privacy, notifications);

/** They start in this order. */
const appWorkflows: WorkflowMap = {
  app: appWorkflow,
  authentication: authWorkflow,
  network: networkWorkflow,
  i18n: i18nWorkflow,
  configsWorkflows: configsWorkflow,
  analyticsWorkflow,
  privacyWorkflow,
  notificationsWorkflow,
  customerioWorkflow,
};
