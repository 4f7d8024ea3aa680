import type {Connection, WithConnection} from './createDb';
import {createCallHandler, type Call, type HandleCall} from './createCallHandler';
import type {SqlRow} from './types';

/** For a database that several tabs share. They use it one after the other, in their order. */
export const createSharedConnectionQueue = (
  name: string,
  connect: () => Promise<Connection>,
): WithConnection => {
  let tab: TabConnection | undefined;
  const runExclusively: WithConnection = async (work) =>
    navigator.locks.request(`${name}: turn`, async () => {
      tab ??= connectTab(name, connect, () => {
        // The next call tries again.
        tab = undefined;
      });
      return work(await tab.startWork());
    });
  return async (work, isReading) => {
    try {
      return await runExclusively(work);
    } catch (error) {
      if (isReading && error instanceof LeaderLostError) return runExclusively(work);
      throw error;
    }
  };
};

interface TabConnection {
  /** The connection for one piece of work. The database itself may be open in another tab. */
  startWork(): Promise<Connection>;
}

/** A write that was in progress may or may not have been saved. */
class LeaderLostError extends Error {
  constructor() {
    super('The tab that had the database open was closed');
  }
}

type Message =
  | {type: 'who leads?'}
  | {type: 'leading'; leader: string}
  | {type: 'call'; leader: string; id: string; call: Call}
  | {type: 'answer'; id: string; rows?: SqlRow[]; error?: string};

/**
 * Browsers let only one tab open the file. This tab is the leader: it runs the calls of all tabs.
 * When it is closed, another tab opens the file and becomes the leader.
 */
const connectTab = (
  name: string,
  connect: () => Promise<Connection>,
  onFailure: () => void,
): TabConnection => {
  const ownId = crypto.randomUUID();
  const channel = new BroadcastChannel(name);
  const send = (message: Message) => channel.postMessage(message);
  const pendingCalls = new Map<string, PromiseWithResolvers<SqlRow[]>>();
  const leaderFound = Promise.withResolvers<void>();
  let leader: string | undefined;
  let handleCall: HandleCall | undefined;

  const rejectAll = (error: Error) => {
    for (const {reject} of pendingCalls.values()) reject(error);
    pendingCalls.clear();
  };
  const setLeader = (next: string) => {
    if (next === leader) return;
    leader = next;
    rejectAll(new LeaderLostError());
    leaderFound.resolve();
  };

  const sendToLeader = (call: Call) => {
    const id = crypto.randomUUID();
    const response = Promise.withResolvers<SqlRow[]>();
    pendingCalls.set(id, response);
    send({type: 'call', leader: leader!, id, call});
    return response.promise;
  };
  const respond = async (id: string, call: Call) => {
    try {
      send({type: 'answer', id, rows: await handleCall!(call)});
    } catch (error) {
      send({type: 'answer', id, error: (error as Error).message});
    }
  };
  channel.onmessage = ({data}: MessageEvent<Message>) => {
    if (data.type === 'who leads?' && handleCall) send({type: 'leading', leader: ownId});
    if (data.type === 'leading') setLeader(data.leader);
    if (data.type === 'call' && data.leader === ownId) void respond(data.id, data.call);
    if (data.type === 'answer') {
      const call = pendingCalls.get(data.id);
      pendingCalls.delete(data.id);
      if (data.error === undefined) call?.resolve(data.rows!);
      else call?.reject(new Error(data.error));
    }
  };

  const becomeLeader = async () => {
    handleCall = createCallHandler(await connect());
    setLeader(ownId);
    send({type: 'leading', leader: ownId});
    // Keeps the lock until the tab is closed.
    await new Promise(() => {});
  };
  navigator.locks.request(`${name}: leader`, becomeLeader).catch((error) => {
    channel.close();
    rejectAll(error);
    leaderFound.reject(error);
    onFailure();
  });
  send({type: 'who leads?'});

  return {
    startWork: async () => {
      await leaderFound.promise;
      const workId = crypto.randomUUID();
      const first = leader;
      const call = async (method: Call['method'], sql: string, params: Call['params'] = []) => {
        if (leader !== first) throw new LeaderLostError();
        return (handleCall ?? sendToLeader)({workId, method, sql, params});
      };
      return {
        exec: async (sql) => {
          await call('exec', sql);
        },
        all: (sql, params) => call('all', sql, params),
      };
    },
  };
};
