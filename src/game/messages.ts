import { connectionMessages } from '../net/connectionMessages';
import type { MessageSet } from '../net/schema';
import { loginMessages } from '../platform/loginMessages';

/** The messages of every feature; the sandbox's server speaks the same ones. */
export const messageSets: MessageSet[] = [connectionMessages, loginMessages];
