import { assembleMessages, type MessageSet } from '../src/net/schema';
import { modulesIn } from './modules';

const modules = await modulesIn<object>(new URL('../src/', import.meta.url), (file) => file.endsWith('Messages.ts'));

const isMessageSet = (value: unknown): value is MessageSet => typeof value === 'object' && value !== null && 'recv' in value;

/** What the client's features say and hear, found by their files' names; the server speaks the same. */
export const messageSets: readonly MessageSet[] = modules.flatMap(([, exports]) => Object.values(exports)).filter(isMessageSet);

assembleMessages(messageSets);
