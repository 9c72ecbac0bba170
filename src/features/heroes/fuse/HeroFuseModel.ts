import { ModelBase } from '../../../core/ModelBase';

/** Carries what fusion tells its window. */
export class HeroFuseModel extends ModelBase {}
