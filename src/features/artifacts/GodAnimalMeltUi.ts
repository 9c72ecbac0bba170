/*
 * Builds the page on which artifacts are picked for melting. Taps go to the controller's `melting`
 * object, which is also the page's choice. Its answers come back as data events that fill the
 * list, add or remove a picked artifact, show the expected rewards or play the end of a melt. When
 * the base page reports a changed choice, the list is redrawn and the rewards are asked for again.
 */
import { buttonLooks } from '../../core/kit/buttonLooks';
import { group, jadeButton } from '../../core/kit/elements';
import type { Point } from '../../engine/display/Node';
import type { Component } from '../../engine/ui/Component';
import { skinned } from '../../engine/ui/skin';
import { ResolvePage } from '../../player/altar/ResolvePage';
import type { ResolvePlace } from '../../player/altar/ResolvePlace';
import type { ItemShowData } from '../../player/bag/ItemShowData';
import { lines } from '../../player/tips/rules';
import type { GodAnimalListEntry } from './artifactRecords';
import { GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { MeltCell } from './MeltCell';

export const HELP = lines(
  '神器分解可获得一定数量的<font color=#8bff70>上古玄铁</font>',
  '分解的神器如果有进行过升级、升星培养时，将会<font color=#8bff70>100%返还</font>所消耗的' +
    '<font color=#8bff70>锻器石、神器元魂</font>，同时会把神器分解成对应数量的<font color=#8bff70>上古玄铁</font>',
);

const GodAnimalMeltSkin = group({}, [
  jadeButton({ id: 'btn1', look: buttonLooks.jadeSmall, label: '一键放入', right: 20, top: 200, width: 168, height: 56 }),
]);

/** Artifacts that the player gives up. */
export class GodAnimalMeltUi extends skinned(ResolvePage<GodAnimalListEntry>, GodAnimalMeltSkin) {
  override name = 'GodAnimalMeltUi';
  protected override readonly words = { thing: '神器', act: '分解', listAct: '回收', help: HELP };

  protected override get choice() {
    return GodAnimalCtrl.getInstance().melting;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.layout = { abreast: GodAnimalConst.GODANIMAL_RESOLVE_COLUMN_MAX_COUNT };
    this.goodsList.itemRenderer = MeltCell;
    this.addClick(this.btn1, () => this.choice.quickAddResolve());
    // `btn2` comes from `ResolvePage`; the skin above adds only `btn1`.
    this.addClick(this.btn2, () => this.choice.openGodResolveRewardUi());
    // The listeners are in place before `getResolveData` asks for content at the end, so even an
    // answer sent at once finds them.
    this.addDataEventListener(GodAnimalConst.SET_GOD_ANIMAL_RESOLVE_DATA, this.showArtifacts, this);
    this.addDataEventListener(GodAnimalConst.ADD_RESOLVE_GOD_DATA, this.add, this);
    this.addDataEventListener(GodAnimalConst.DEL_RESOLVE_GOD_DATA, this.remove, this);
    this.addDataEventListener(GodAnimalConst.SET_GOD_RESOLVE_REWARD_DATA, this.showRewards, this);
    this.addDataEventListener(GodAnimalConst.GOD_RESOLVE_BACK_MSG, this.dissolve, this);
    this.choice.getResolveData();
  }

  /** The player has gone on to the fragments. */
  override onHide(): void {
    super.onHide();
    this.beginAnew();
  }

  /**
   * The cells need only the goods inside each entry, while the number is taken from the entries
   * themselves; an empty list shows 0.
   */
  private showArtifacts(artifacts: readonly GodAnimalListEntry[]): void {
    this.goodsList.refresh(artifacts.map(({ item_data }) => item_data));
    this.showNumber(artifacts.length);
  }

  /**
   * No goods are passed here, since a choice alters which cells are marked and not what the list
   * holds. `MeltCell` reads the mark from the same choice as it draws.
   */
  protected override choiceChanged(): void {
    this.goodsList.refresh();
    this.choice.getGodResolvedReward();
  }

  protected override put({ item_data }: GodAnimalListEntry, place: ResolvePlace, from: Point): void {
    place.showGoods(item_data, from);
  }

  /**
   * The list holds `item_data` and not the entries around it, so the cell is found by comparing
   * ids. This relies on `item_data.id` being the id of its entry.
   */
  protected override cellOf({ id }: GodAnimalListEntry): Component | undefined {
    return this.goodsList.getRenderer((this.goodsList.shown as ItemShowData[]).findIndex((goods) => goods.id === id));
  }
}
