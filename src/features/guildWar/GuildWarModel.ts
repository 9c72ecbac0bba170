import { ModelBase } from '../../core/ModelBase';

/** What the war tells goes through it to the windows. */
export class GuildWarModel extends ModelBase {}
