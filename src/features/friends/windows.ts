/*
 * Maps the keys of the friends window and the profile panel to their classes.
 */
import { ViewConst } from '../../core/views/ViewConst';
import { FriendSystemUi } from './FriendSystemUi';
import { RoleInfoUi } from './profile/RoleInfoUi';

export const windows = { [ViewConst.friendSystemUi]: FriendSystemUi, [ViewConst.roleInfoUi]: RoleInfoUi };
