import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import type { Asked } from '../../net/schema';
import { ALTAR_PICTURES, ResolveChoice } from '../../player/altar/ResolveChoice';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { mergedRewards, type ResolveRewardEntry } from '../../player/heroes/resolveRewards';
import { PropsConst } from '../../player/items/PropsConst';
import type { GodAnimalListEntry } from './artifactRecords';
import { meltYield } from './artifactRules';
import { FragmentMelting } from './FragmentMelting';
import type { GodAnimalCtrl } from './GodAnimalCtrl';
import { EGodAnimalListUiType, GodAnimalConst } from './GodAnimalConst';

/** Which artifacts the player gives up for iron; its part does the same with fragments. */
export class ArtifactMelting extends ResolveChoice<GodAnimalListEntry> {
  readonly pieces: FragmentMelting;

  constructor(private readonly artifacts: GodAnimalCtrl) {
    super(artifacts, {
      added: GodAnimalConst.ADD_RESOLVE_GOD_DATA,
      removed: GodAnimalConst.DEL_RESOLVE_GOD_DATA,
      full: `每次最多可分解${GodAnimalConst.SET_GODANIMAL_RESOLVE_MAX_NUM}个神器`,
    });
    this.pieces = new FragmentMelting(artifacts);
  }

  clear(): void {
    this.clearAllResolve();
    this.pieces.clearAllResolve();
  }

  showGodAnimalResolveUi(): void {
    ViewMgr.getInstance().showView(ViewConst.godAnimalResolveUi, ['godAnimal.json', ...ALTAR_PICTURES]);
  }

  closeGodAnimalResolveUi(): void {
    ViewMgr.getInstance().closeView(ViewConst.godAnimalResolveUi);
  }

  /** An artifact, or fragments. */
  isChosen(id: number): boolean {
    return this.isResolveChoice(id) || this.pieces.isResolveChoice(id);
  }

  /** A tap on one that is offered. */
  tap(id: number): void {
    const artifact = this.candidates().find((one) => one.id === id);
    if (artifact) this.resolveClickItem(artifact);
  }

  /** Those that stand in no place, the least first. */
  candidates(): GodAnimalListEntry[] {
    const { data_list } = this.artifacts.getAnimalListByUiType(EGodAnimalListUiType.animalList);
    return [...data_list].sort((a, b) => a.base_id - b.base_id || a.starLev - b.starLev);
  }

  storageCame(): void {
    this.keep((id) => this.artifacts.find(id) !== null);
    this.getResolveData();
  }

  getResolveData(): void {
    this.artifacts.sendEvent(GodAnimalConst.SET_GOD_ANIMAL_RESOLVE_DATA, this.candidates());
  }

  /** Fills the free places with blue ones, those of few stars first. */
  quickAddResolve(): void {
    const added = this.candidates()
      .sort((a, b) => a.starLev - b.starLev || a.base_id - b.base_id)
      .filter(({ id, color }) => color < PropsConst.COLOR_PUPLE && !this.isResolveChoice(id))
      .slice(0, this.freePlaces);
    added.forEach((artifact, order) => this.addResolveById(artifact, order));
    if (!added.length) ViewMgr.getInstance().showTips('当前没有可放入的神器');
  }

  private getResolveGodRewardData(): ResolveRewardEntry[] {
    const { tables } = this.artifacts.getCurlModel();
    const chosen = this.chosen.flatMap((id) => this.artifacts.find(id) ?? []);
    return mergedRewards(chosen.flatMap((one) => meltYield(tables, this.artifacts.growthOf(one))));
  }

  getGodResolvedReward(): void {
    this.artifacts.sendEvent(GodAnimalConst.SET_GOD_RESOLVE_REWARD_DATA, this.getResolveGodRewardData());
  }

  /** Asks once more, and shows what would be left. */
  openGodResolveRewardUi(): void {
    if (!this.isReadyOrSaysSo(NProtoNum.S31305)) return;
    if (!this.chosen.length) {
      ViewMgr.getInstance().showTips('请放入需要分解的神器');
      return;
    }
    const { SET_GOD_RESOLVE_REWARD_UI_DATA: event } = GodAnimalConst;
    this.artifacts.openWith(ViewConst.godAnimalResolveRewardUi, event, this.getResolveGodRewardData());
  }

  send31305(): void {
    if (this.chosen.length) NetMgr.getInstance().sendOnce(NProtoNum.S31305, { list: this.chosen.map((id) => ({ id })) });
    else ViewMgr.getInstance().showTips('请选择需要分解的神器');
  }

  /** They have left the player already. */
  on31305(asked?: Asked<31305>): void {
    this.taken(asked?.list.map(({ id }) => id));
    this.getResolveData();
    this.artifacts.sendResult(GodAnimalConst.GOD_RESOLVE_BACK_MSG, BackpackCtrl.getInstance().showHeroResolveReward);
  }
}
