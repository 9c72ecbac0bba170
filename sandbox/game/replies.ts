import { bag } from './bag';
import { connection } from './connection';
import { friends } from './friends';
import { gm } from './gm';
import { login } from './login';
import { role } from './role';
import type { Replies } from './Session';
import { taxes } from './taxes';
import { town } from './town';
import { vip } from './vip';

/** Who answers what: each feature brings one file. */
export const replies: Replies = { ...connection, ...login, ...gm, ...role, ...bag, ...friends, ...town, ...taxes, ...vip };
