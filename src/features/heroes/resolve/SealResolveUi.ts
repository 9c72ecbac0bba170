import type { Point } from '../../../engine/display/Node';
import { Collection } from '../../../engine/ui/Collection';
import type { Component } from '../../../engine/ui/Component';
import type { ItemShowData } from '../../../player/bag/ItemShowData';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { ResolvePage } from '../../../player/altar/ResolvePage';
import type { ResolvePlace } from '../../../player/altar/ResolvePlace';
import { lines } from '../../../player/tips/rules';
import { SealResolveRenderer } from './SealResolveRenderer';

const HELP = lines(
  '宝器分解可获得一定数量的<font color=#8bff70>器魂</font>',
  '分解的宝器如果有进行强化、精炼培养，将会<font color=#8bff70>100%返还</font>所消耗的' +
    '<font color=#8bff70>器魂、夜明珠和宝器</font>',
);

/** Both numbers share a line, and the list begins below it. */
const HEAD = { y: 130, side: 28, height: 172 };

/** Seals that the player gives up. */
export class SealResolveUi extends ResolvePage<ItemShowData> {
  override name = 'SealResolveUi';
  protected override readonly words = { thing: '宝器', act: '分解', help: HELP };
  private readonly seals = new Collection<ItemShowData>();

  protected override get choice() {
    return HeroCtrl.getInstance().sealResolve;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.numLabel, { right: undefined, x: HEAD.side, y: HEAD.y });
    this.itemScroll.top = HEAD.height;
    this.goodsList.layout = { abreast: HeroConst.GUAN_COLUMN_MAX_COUNT };
    this.goodsList.itemRenderer = SealResolveRenderer;
    this.goodsList.dataProvider = this.seals;
    this.addClick(this.btn2, () => this.choice.openSealResolveRewardUi());
    this.addDataEventListener(HeroConst.SET_HERO_RESOLVE_SEAL_UI_DATA, this.showSeals, this);
    this.addDataEventListener(HeroConst.ADD_RESOLVE_SEAL_DATA, this.add, this);
    this.addDataEventListener(HeroConst.DEL_RESOLVE_SEAL_DATA, this.remove, this);
    this.addDataEventListener(HeroConst.SET_SEAL_RESOLVE_REWARD_DATA, this.showRewards, this);
    this.addDataEventListener(HeroConst.SEAL_RESOLVE_BACK_MSG, this.dissolve, this);
    this.sendViewEvent(HeroConst.GET_HERO_RESOLVE_SEAL_UI_DATA);
  }

  private showSeals(seals: readonly ItemShowData[]): void {
    this.seals.source = seals;
    this.showNumber(seals.length);
  }

  protected override choiceChanged(): void {
    this.seals.refresh();
    this.choice.getSealResolvedReward();
  }

  protected override put(seal: ItemShowData, place: ResolvePlace, from: Point): void {
    place.showGoods(seal, from);
  }

  protected override cellOf({ id }: ItemShowData): Component | undefined {
    return this.goodsList.getRenderer(this.seals.source.findIndex((seal) => seal.id === id));
  }
}
