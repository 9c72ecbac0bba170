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

const onTheWayIn: Replies = { ...connection, ...login };

/** Who answers what: each feature brings one file. */
export const replies: Replies = { ...onTheWayIn, ...gm, ...role, ...bag, ...friends, ...town, ...taxes, ...vip };

/** Everything but the way into the game is for those who play. */
export const needsPlayer = (id: number): boolean => !(id in onTheWayIn);
