import type {Unsubscribe} from '../unsubscribe';

export type Connection = {
  type:
    | 'none'
    | 'unknown'
    | 'cellular'
    | 'wifi'
    | 'bluetooth'
    | 'ethernet'
    | 'wimax'
    | 'vpn'
    | 'other';
  /** Null while the phone cannot tell. */
  isConnected: boolean | null;
};

/** Waits briefly for a phone that cannot tell yet. */
export type ReadConnection = () => Promise<Connection>;
/** Reports changes only. */
export type OnConnectionChange = (listener: (connection: Connection) => void) => Unsubscribe;
