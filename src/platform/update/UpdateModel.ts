import { ModelBase } from '../../core/ModelBase';

/** Carries the events of the update screen. */
export class UpdateModel extends ModelBase {}
