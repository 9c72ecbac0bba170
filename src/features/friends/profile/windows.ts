/*
 * Maps the key of the profile panel to its class.
 */
import { ViewConst } from '../../../core/views/ViewConst';
import { RoleInfoUi } from './RoleInfoUi';

export const windows = { [ViewConst.roleInfoUi]: RoleInfoUi };
