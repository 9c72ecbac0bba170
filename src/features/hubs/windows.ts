import { ViewConst } from '../../core/views/ViewConst';
import { ExperienceUi } from './ExperienceUi';
import { RelicsAdvUi } from './RelicsAdvUi';

export const windows = { [ViewConst.experienceUi]: ExperienceUi, [ViewConst.relicsAdvUi]: RelicsAdvUi };
