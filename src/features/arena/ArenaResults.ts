import { FightCtrl } from '../../battle/FightCtrl';
import { SoundMgr } from '../../core/SoundMgr';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Received } from '../../net/received';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { ArenaConst, type ArenaFightSide, type ArenaResultAwardItem } from './ArenaConst';
import type { ArenaCtrl } from './ArenaCtrl';

/** Both sides of a challenge; only a victory has changed their points. */
function fightSides(fight: Received<14206>, isWon: boolean): [own: ArenaFightSide, rival: ArenaFightSide] {
  const change = (differPoint: number) => isWon && { differPoint, isUp: differPoint > 0 };
  const { s_name, s_point, s_role_id, s_lev, s_looks, t_name, t_point, t_role_id, t_lev, t_looks } = fight;
  return [
    { name: s_name, point: s_point, id: s_role_id, lev: Number(s_lev), looks: s_looks, ...change(fight.s_point_change) },
    { name: t_name, point: t_point, id: t_role_id, lev: t_lev, looks: t_looks, ...change(fight.t_point_change) },
  ];
}

const wonGoods = (award: Received<14206>['award']): ArenaResultAwardItem[] | null =>
  award.length
    ? award.map(({ base_id: itemId, num }) => {
        const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(itemId);
        return { itemId, data: row && { ...row, num }, name: row?.name };
      })
    : null;

/** What has become of a challenge, and where the player goes from there. */
export class ArenaResults {
  /** The last challenge. */
  fight: Received<14206> | undefined;
  /** The player watches the fight's own screen: when it is over he is led back. */
  isWatched = false;

  constructor(private readonly arena: ArenaCtrl) {}

  clear(): void {
    this.fight = undefined;
    this.isWatched = false;
  }

  /** A fight of the arena has been shown, for the first time or again. */
  endFight(): void {
    const fights = FightCtrl.getInstance();
    if (fights.getIsRecord() && this.arena.isShowRecord) this.backToArena(() => this.arena.showRecordUi());
    else if (fights.getIsRecord() || !this.fight) fights.leaveFightScreen();
    else if (fights.getIsFightSuccess()) this.showSuccess();
    else this.showFail();
  }

  showSuccess(): void {
    if (!this.fight) return;
    this.show(ViewConst.arenaFightSuccessUi, this.fight, true);
    SoundMgr.getInstance().playSound('ui/fightsuccess');
  }

  showFail(): void {
    if (this.fight) this.show(ViewConst.arenaFightFailUi, this.fight, false);
  }

  private show(viewId: string, fight: Received<14206>, isWon: boolean): void {
    const event = ArenaConst.UPDATE_FIGHT_RESULT_EVT;
    const open = () => this.arena.openWith(viewId, event, ...fightSides(fight, isWon), wonGoods(fight.award));
    if (this.isWatched) this.backToArena(open);
    else open();
  }

  private close(): void {
    ViewMgr.getInstance().closeView(ViewConst.arenaFightSuccessUi);
    ViewMgr.getInstance().closeView(ViewConst.arenaFightFailUi);
  }

  enterHangup(): void {
    this.close();
  }

  /** Where the arena lies below a result already, it stays as it is. */
  backToArena(then?: () => void): void {
    if (ViewMgr.getInstance().viewIsVisible(ViewConst.arenaUi)) this.close();
    else MainCtrl.getInstance().selectMainFunc(funcGroup.city);
    this.arena.showArenaUi(then);
  }
}
