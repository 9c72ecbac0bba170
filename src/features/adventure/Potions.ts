import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { AdventureConst, potionType } from './AdventureConst';
import type { AdventureCtrl } from './AdventureCtrl';
import type { AdventureBoardData, AdventureHeroData, PotionTold } from './adventureRecords';

/** What helps in the tomb: a potion that heals, one that kills, and what strengthens the team for the rest of the round. */
export class Potions {
  private chosen = potionType.life;

  constructor(
    private readonly tomb: AdventureCtrl,
    private readonly board: () => AdventureBoardData | undefined,
  ) {}

  openAdventureUseSpecialUi(type: potionType): void {
    this.chosen = type;
    const told = this.told(type);
    if (told) this.tomb.openWith(ViewConst.adventureUseSpecialUi, AdventureConst.SET_ADVENTURE_USE_SPECIAL_UI_DATA, ...told);
  }

  /** Wounds, guards and potions have changed while the window is open. */
  refresh(): void {
    const told = this.told(this.chosen);
    if (told && ViewMgr.getInstance().viewIsVisible(ViewConst.adventureUseSpecialUi)) {
      this.tomb.sendEvent(AdventureConst.SET_ADVENTURE_USE_SPECIAL_UI_DATA, ...told);
    }
  }

  private told(type: potionType): PotionTold | undefined {
    const board = this.board();
    if (!board) return undefined;
    const { hero_list, grid_list, select_hero_id: fighter } = board;
    if (type === potionType.life) return [type, hero_list, board.life_potion, board.left_life_potion, fighter];
    const guards = grid_list
      .filter(({ is_open, is_fin, bossBaseId }) => is_open && !is_fin && bossBaseId)
      .sort((a, b) => (a.bossLev ?? 0) - (b.bossLev ?? 0));
    return [type, guards, board.soul_potion, board.left_soul_potion, fighter];
  }

  closeAdventureUseSpecialUi(): void {
    ViewMgr.getInstance().closeAnswered(ViewConst.adventureUseSpecialUi);
  }

  clickUseUiHeroItem({ curHp, hero_data }: AdventureHeroData): void {
    if (curHp) this.tomb.sendEvent(AdventureConst.SELECT_USE_SPECIAL_CHOICE_HERO, hero_data.id);
    else GlobalCtrl.getInstance().showErrorMsg('死亡武将无法选择');
  }

  clickUseUiSpecialBossItem(slab: number): void {
    this.tomb.sendEvent(AdventureConst.SELECT_USE_SPECIAL_CHOICE_BOSS, slab);
  }

  send11078(hero_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11078, { hero_id });
  }

  send11079(grid_id: number): void {
    NetMgr.getInstance().sendOnce(NProtoNum.S11079, { grid_id });
  }

  /** Used, or refused: the server says which. */
  answered({ msg }: { msg: string }): void {
    this.closeAdventureUseSpecialUi();
    GlobalCtrl.getInstance().showErrorMsg(msg);
  }

  openBuffUi(): void {
    const board = this.board();
    if (!board) return;
    const { buff_list, status } = board;
    if (!buff_list.length) GlobalCtrl.getInstance().showErrorMsg('当前无属性加成');
    else this.tomb.openWith(ViewConst.adventureBuffUi, AdventureConst.SET_ADVENTURE_BUFF_UI_DATA, buff_list, status);
  }

  closeBuffUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.adventureBuffUi);
  }
}
