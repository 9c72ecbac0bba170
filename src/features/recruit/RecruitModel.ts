import { ModelBase } from '../../core/ModelBase';

/** Tells the tavern's windows, and those of festivals that show their draws likewise. */
export class RecruitModel extends ModelBase {}
