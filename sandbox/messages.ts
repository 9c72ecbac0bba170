import { readdirSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { assembleMessages, type MessageSet } from '../src/net/schema';

const SOURCES = resolve(dirname(fileURLToPath(import.meta.url)), '../src');

const files = readdirSync(SOURCES, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('Messages.ts'));
const modules = await Promise.all(files.sort().map((file) => import(pathToFileURL(join(SOURCES, file)).href) as Promise<object>));

const isMessageSet = (value: unknown): value is MessageSet =>
  typeof value === 'object' && value !== null && 'send' in value && 'recv' in value;

/** What the client's features say and hear, found by their files' names; the server speaks the same. */
export const messageSets: readonly MessageSet[] = modules.flatMap((module) => Object.values(module)).filter(isMessageSet);

assembleMessages(messageSets);
