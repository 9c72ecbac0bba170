import { ViewConst } from '../../core/views/ViewConst';
import { ArenaAwardUi } from './ArenaAwardUi';
import { ArenaDesUi } from './ArenaDesUi';
import { ArenaInfoUi } from './ArenaInfoUi';
import { ArenaRecordUi } from './ArenaRecordUi';
import { ArenaFightFailUi, ArenaFightSuccessUi } from './ArenaResultUi';
import { ArenaUi } from './ArenaUi';

export const windows = {
  [ViewConst.arenaUi]: ArenaUi,
  [ViewConst.arenaInfoUi]: ArenaInfoUi,
  [ViewConst.arenaRecordUi]: ArenaRecordUi,
  [ViewConst.arenaAwardUi]: ArenaAwardUi,
  [ViewConst.arenaDesUi]: ArenaDesUi,
  [ViewConst.arenaFightSuccessUi]: ArenaFightSuccessUi,
  [ViewConst.arenaFightFailUi]: ArenaFightFailUi,
};
