/*
 * Registers the profile panel under the key by which it is opened.
 */
import type { Feature } from '../../../core/features';
import { ViewConst } from '../../../core/views/ViewConst';
import { RoleInfoUi } from './RoleInfoUi';

export const feature: Feature = { views: { [ViewConst.roleInfoUi]: RoleInfoUi } };
