import { ModelBase } from '../core/ModelBase';

/** Tells the frame of changes (events of `MainConst`). */
export class MainModel extends ModelBase {}
