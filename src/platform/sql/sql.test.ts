import {BEGIN} from './createDb';
import {createCallHandler} from './createCallHandler';
import {openDatabase} from './inMemory';

const open = () =>
  openDatabase('test', (tx) => tx.exec('CREATE TABLE Visits (id INTEGER PRIMARY KEY, name TEXT)'));

it('runs transactions one after the other, and rolls back those that fail', async () => {
  const db = open();
  const add = (ids: number[], error?: Error) =>
    db.transaction(async (tx) => {
      for (const id of ids) await tx.run('INSERT INTO Visits (id) VALUES (?)', [id]);
      if (error) throw error;
    });
  const results = Promise.allSettled([add([1, 2], new Error('cancelled')), add([3]), add([4, 4])]);
  expect(await db.all('SELECT id FROM Visits')).toEqual([{id: 3}]);
  expect((await results).map(({status}) => status)).toEqual(['rejected', 'fulfilled', 'rejected']);
});

it.each([
  ['short', 1201, `"it's"`],
  ['long', 201, `"it's"`.repeat(100)],
])(
  'inserts %s values in several batches, and replaces an existing row',
  async (_, length, text) => {
    const db = open();
    const rows = Array.from({length}, (__, id) => [id, id % 2 ? null : `${text} ${id}`]);
    await db.insert('Visits', ['id', 'name'], rows);
    await db.insert('Visits', ['name', 'id'], [['new', length - 1]]);
    const stored = await db.all<{id: number; name: string}>('SELECT * FROM Visits');
    expect(stored.map(({id, name}) => [id, name])).toEqual([
      ...rows.slice(0, -1),
      [length - 1, 'new'],
    ]);
  },
);

it('opens the database with the next call if the first one failed', async () => {
  const setUp = jest.fn().mockRejectedValueOnce(new Error('disk is full'));
  const db = openDatabase('test', setUp);
  await expect(db.all('SELECT 1 AS one')).rejects.toThrow('Error opening database: disk is full');
  await expect(db.all('SELECT 1 AS one')).resolves.toEqual([{one: 1}]);
});

it('rolls back the open transaction of a closed tab', async () => {
  const statements: string[] = [];
  const handleCall = createCallHandler({
    exec: async (sql) => void statements.push(sql),
    all: async (sql) => (statements.push(sql), []),
  });
  const call = (workId: string, sql: string) =>
    handleCall({workId, method: 'exec', sql, params: []});
  await call('closed', BEGIN);
  await call('closed', 'DELETE FROM Visits');
  await call('next', BEGIN);
  await call('next', 'COMMIT');
  await call('last', BEGIN);
  const expected = [BEGIN, 'DELETE FROM Visits', 'ROLLBACK', BEGIN, 'COMMIT', BEGIN];
  expect(statements).toEqual(expected);
});
