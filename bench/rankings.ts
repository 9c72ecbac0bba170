import './texts';
import { Stage } from '../src/engine/display/Stage';
import { RankType } from '../src/features/rank/RankConst';
import { RankCtrl } from '../src/features/rank/RankCtrl';
import { RankFcViewUi } from '../src/features/rank/rankLists';
import { int64 } from '../src/net/int64';
import { ratio } from './ratio';

const person = (rank: number) => ({
  rank,
  role_id: int64.from(rank),
  name: `玩家${rank}`,
  lev: 50,
  vip: 0,
  looks: [],
  val1: int64.from(1_000_000 - rank),
  ...{ val2: 0, val3: 0, val4: 0, desc: '', zone_id: 1, extra: [] },
});

/** A page comes while the list is open, and its rows stand there. */
function filled(stage: Stage, places: number): () => void {
  const list = Array.from({ length: places }, (_, i) => person(i + 1));
  const own = { self_rank: 0, self_val1: new int64(), self_val2: 0, desc: '', is_worship: 1 };
  return () => {
    RankCtrl.getInstance()
      .getCurlModel()
      .scmd15001Handler({ type: RankType.fc, list, ...own });
    stage.validateNow();
  };
}

export function pagesOfRankings() {
  const stage = new Stage();
  const view = stage.addChild(new RankFcViewUi());
  view.resize(720, 1280);
  stage.validateNow();
  const result = ratio('fill a ranking with a page of 100, against one of 10', 1.5, filled(stage, 100), filled(stage, 10));
  view.onDestroy();
  view.destroy();
  return [result];
}
