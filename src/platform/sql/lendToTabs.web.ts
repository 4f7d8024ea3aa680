import type {Connection, Lend} from './createDb';
import {createDesk, type Call, type Desk} from './createDesk';
import type {SqlRow} from './types';

/** For a database that several tabs share. They use it one after the other, in their order. */
export const lendToTabs = (name: string, connect: () => Promise<Connection>): Lend => {
  let tab: Tab | undefined;
  const takeTurn: Lend = async (work) =>
    navigator.locks.request(`${name}: turn`, async () => {
      tab ??= joinTabs(name, connect, () => {
        // The next call tries again.
        tab = undefined;
      });
      return work(await tab.startTurn());
    });
  return async (work, isReading) => {
    try {
      return await takeTurn(work);
    } catch (error) {
      if (isReading && error instanceof LeaderLost) return takeTurn(work);
      throw error;
    }
  };
};

interface Tab {
  /** The connection for one piece of work. The database itself may be open in another tab. */
  startTurn(): Promise<Connection>;
}

/** A write that was in progress may or may not have been saved. */
class LeaderLost extends Error {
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
const joinTabs = (name: string, connect: () => Promise<Connection>, onFailure: () => void): Tab => {
  const me = crypto.randomUUID();
  const channel = new BroadcastChannel(name);
  const send = (message: Message) => channel.postMessage(message);
  const waiting = new Map<string, PromiseWithResolvers<SqlRow[]>>();
  const isThereLeader = Promise.withResolvers<void>();
  let leader: string | undefined;
  let desk: Desk | undefined;

  const refuseAll = (error: Error) => {
    for (const {reject} of waiting.values()) reject(error);
    waiting.clear();
  };
  const follow = (next: string) => {
    if (next === leader) return;
    leader = next;
    refuseAll(new LeaderLost());
    isThereLeader.resolve();
  };

  const ask = (call: Call) => {
    const id = crypto.randomUUID();
    const answer = Promise.withResolvers<SqlRow[]>();
    waiting.set(id, answer);
    send({type: 'call', leader: leader!, id, call});
    return answer.promise;
  };
  const answer = async (id: string, call: Call) => {
    try {
      send({type: 'answer', id, rows: await desk!(call)});
    } catch (error) {
      send({type: 'answer', id, error: (error as Error).message});
    }
  };
  channel.onmessage = ({data}: MessageEvent<Message>) => {
    if (data.type === 'who leads?' && desk) send({type: 'leading', leader: me});
    if (data.type === 'leading') follow(data.leader);
    if (data.type === 'call' && data.leader === me) void answer(data.id, data.call);
    if (data.type === 'answer') {
      const call = waiting.get(data.id);
      waiting.delete(data.id);
      if (data.error === undefined) call?.resolve(data.rows!);
      else call?.reject(new Error(data.error));
    }
  };

  const lead = async () => {
    desk = createDesk(await connect());
    follow(me);
    send({type: 'leading', leader: me});
    // Keeps the lock until the tab is closed.
    await new Promise(() => {});
  };
  navigator.locks.request(`${name}: leader`, lead).catch((error) => {
    channel.close();
    refuseAll(error);
    isThereLeader.reject(error);
    onFailure();
  });
  send({type: 'who leads?'});

  return {
    startTurn: async () => {
      await isThereLeader.promise;
      const turn = crypto.randomUUID();
      const first = leader;
      const call = async (method: Call['method'], sql: string, params: Call['params'] = []) => {
        if (leader !== first) throw new LeaderLost();
        return (desk ?? ask)({turn, method, sql, params});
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
