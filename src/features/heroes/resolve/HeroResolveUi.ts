import { buttonLooks } from '../../../core/kit/buttonLooks';
import { group, jadeButton } from '../../../core/kit/elements';
import type { Point } from '../../../engine/display/Node';
import type { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/layouts';
import { skinned } from '../../../engine/ui/skin';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../../player/heroes/HeroRecord';
import { lines } from '../../../player/tips/rules';
import { kingdomFilter } from '../../../player/widgets/KingdomFilter';
import { inRows } from '../../../player/heroes/heroRow';
import { tabType } from '../../shops/ShopConst';
import { ShopCtrl } from '../../shops/ShopCtrl';
import { HeroResolveRemderer } from './HeroResolveRemderer';
import { ResolvePage } from '../../../player/altar/ResolvePage';
import type { ResolvePlace } from '../../../player/altar/ResolvePlace';

const HELP = lines(
  "武将献祭可获得一定的<font color='#00ff00'>进阶丹</font>和其他武将培养所需材料",
  "武将献祭后，将返还全部培养<font color='#00ff00'>消耗材料</font>（包括升级材料、进阶材料、升星材料）、" +
    "<font color='#00ff00'>装备</font>、<font color='#00ff00'>神兵</font>和<font color='#00ff00'>锦囊</font>。",
);

/** Below the head of the list. */
const KINGDOMS_Y = 120;

const HeroResolveUiSkin = group({}, [
  kingdomFilter({ id: 'typeGroup', x: 16, layout: row({ gap: -10 }) }),
  jadeButton({ id: 'btn1', look: buttonLooks.jadeSmall, label: '一键放入', right: 20, top: 134, width: 168, height: 56 }),
  jadeButton({ id: 'shopBtn', look: buttonLooks.jadeSmall, label: '英雄商城', right: 20, top: 200, width: 168, height: 56 }),
]);

/** Heroes that the player gives up. */
export class HeroResolveUi extends skinned(ResolvePage<HeroRecord>, HeroResolveUiSkin) {
  protected override readonly words = { thing: '武将', act: '献祭', help: HELP };

  protected override get choice() {
    return HeroCtrl.getInstance().resolve;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = HeroResolveRemderer;
    this.addClick(this.btn1, () => this.choice.quickAddResolve(this.typeGroup.realm));
    this.addClick(this.btn2, () => this.choice.openHeroResolveRewardUi());
    this.addClick(this.shopBtn, () => ShopCtrl.getInstance().openShopUi(tabType.Hero));
    this.addDataEventListener(HeroConst.SET_HERO_RESOLVE_UI_DATA, this.showHeroes, this);
    this.addDataEventListener(HeroConst.ADD_RESOLVE_HERO_DATA, this.add, this);
    this.addDataEventListener(HeroConst.DEL_RESOLVE_HERO_DATA, this.remove, this);
    this.addDataEventListener(HeroConst.SET_HERO_RESOLVE_REWARD_DATA, this.showRewards, this);
    this.addDataEventListener(HeroConst.HERO_RESOLVE_BACK_MSG, this.dissolve, this);
    this.typeGroup.whenChosen((realm) => this.sendViewEvent(HeroConst.GET_HERO_RESOLVE_UI_DATA_BY_REALM, realm));
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.typeGroup.top = (this.rosterGroup.top ?? 0) + KINGDOMS_Y;
  }

  private showHeroes(heroes: readonly HeroRecord[]): void {
    this.goodsList.refresh(inRows(heroes));
    this.showNumber(heroes.length);
  }

  protected override choiceChanged(): void {
    this.goodsList.refresh();
    this.choice.getHeroResolvedReward();
  }

  protected override put(hero: HeroRecord, place: ResolvePlace, from: Point): void {
    place.showHero(hero, from);
  }

  protected override cellOf({ id }: HeroRecord): Component | undefined {
    const rows = this.goodsList.renderers as HeroResolveRemderer[];
    return rows.flatMap((one) => one.cardOf((hero) => hero.id === id) ?? [])[0];
  }
}
