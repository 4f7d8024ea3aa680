import {NetworkMode} from '@/core/network/networkSlice';
import {getOfflineSearchDriver} from './drivers/offline/offlineSearchDriver';
import {getOnlineSearchDriver} from './drivers/online/onlineSearchDriver';
import type {SearchDriver} from './searchDriver';

/** The search index while the app is online, otherwise the countries on the phone. */
export const getSearchDriver = (mode: NetworkMode): SearchDriver =>
  mode === NetworkMode.ONLINE ? getOnlineSearchDriver() : getOfflineSearchDriver();
