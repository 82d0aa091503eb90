import { Paths } from 'expo-file-system';
import type { SQLiteDatabase } from 'expo-sqlite';

const FILE = 'replies.db';
/** The system may delete what lies here, and no backup takes it along. */
const FOLDER = Paths.cache.uri;

type Entry = { text: string; stored: number };

/** The database is loaded when the first reply is kept, not with the first page. */
async function open(lifetime: number): Promise<SQLiteDatabase> {
  const { openDatabaseAsync } = await import('expo-sqlite');
  const database = await openDatabaseAsync(FILE, {}, FOLDER);
  await database.execAsync('CREATE TABLE IF NOT EXISTS replies (key TEXT PRIMARY KEY, text TEXT, stored INTEGER)');
  await database.runAsync('DELETE FROM replies WHERE stored < ?', Date.now() - lifetime);
  return database;
}

/** Replies of the platform, kept in SQLite by key for so many milliseconds. */
export function createReplyStore(lifetime: number) {
  let opened: Promise<SQLiteDatabase> | undefined;
  const database = () => (opened ??= open(lifetime));
  return {
    read: async (key: string): Promise<Entry | null> =>
      (await database()).getFirstAsync<Entry>('SELECT text, stored FROM replies WHERE key = ?', key),
    async write(key: string, { text, stored }: Entry): Promise<void> {
      await (await database()).runAsync('INSERT OR REPLACE INTO replies VALUES (?, ?, ?)', key, text, stored);
    },
    /** The whole file goes: SQLite leaves in it what was taken out. */
    async clear(): Promise<void> {
      const { deleteDatabaseAsync } = await import('expo-sqlite');
      await (await database()).closeAsync();
      opened = undefined;
      await deleteDatabaseAsync(FILE, FOLDER);
    },
  };
}
