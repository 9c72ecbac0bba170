import { AttrNameConst } from '../../common/global/AttrNameConst';
import { goldButton, group, image, label, redDot, remoteIcon } from '../../core/kit/elements';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { price } from '../../player/widgets/Price';
import { showStarRow } from '../../player/widgets/stars';
import { HeroFuseCtrl } from './fuse/HeroFuseCtrl';
import { loadGrowthEffects } from './growthEffects';
import { MATERIAL, starUpItem } from './HeroStarUpItemSlot';

const TO_FUSION = { text: '前往铜雀台', colour: '#177a06', underline: true };
const DISTANCE = 170;
const MATERIALS = 0.96;
const MIDDLE = MATERIAL.width / 2;
/** Stars that are gained raise these; the other attributes show their present value. */
const RAISED: readonly number[] = [AttrNameConst.Player_dmg, AttrNameConst.Player_hp_max];

const attribute = <const Icon extends string, const Now extends string, const Next extends string>(
  icon: Icon,
  now: Now,
  next: Next,
  place: number,
) =>
  group({ x: (place % 2) * 344, y: 42 + Math.floor(place / 2) * 34, height: 34, layout: row({ gap: 10, align: 'middle' }) }, [
    image({ id: icon, width: 32, height: 32 }),
    label({ id: now, styleName: 'numberOnPaper', size: 22 }),
    label({ id: next, styleName: 'numberOnPaper', size: 22, colour: '#2f7a2a' }),
  ]);

const HeroStarUpUiSkin = group({}, [
  group({ id: 'group', left: 24, right: 24, bottom: 176, height: 334 }, [
    group({ x: 0, y: 0, height: 36, layout: row({ gap: 14, align: 'middle' }) }, [
      group({ id: 'curStarGroup', layout: row() }),
      image({ source: 'arrow_right', width: 24, height: 24 }),
      group({ id: 'nextStarGroup', layout: row() }),
    ]),
    group({ right: 0, y: 0, height: 36, layout: row({ gap: 10, align: 'middle' }) }, [
      label({ styleName: 'bodySmall', text: '等级上限' }),
      label({ id: 'lvMaxUpLabel', styleName: 'numberOnPaper', size: 22 }),
      image({ source: 'arrow_right', width: 20, height: 20 }),
      label({ id: 'lvMaxUpLabel1', styleName: 'numberOnPaper', size: 22, colour: '#2f7a2a' }),
    ]),
    image({ source: 'line_paper', left: 0, right: 0, y: 38 }),
    attribute('attrImg0', 'valueTxt0', 'nextTxt0', 0),
    attribute('attrImg1', 'valueTxt1', 'nextTxt1', 1),
    attribute('attrImg2', 'valueTxt2', 'nextTxt2', 2),
    attribute('attrImg3', 'valueTxt3', 'nextTxt3', 3),
    label({
      id: 'descLabel',
      styleName: 'bodySmall',
      fits: true,
      wraps: false,
      verticalAlign: 'middle',
      x: 0,
      width: 672,
      y: 112,
      height: 28,
    }),
    group({ id: 'itemGroup', x: 0, y: 142, scale: MATERIALS }, [
      starUpItem({ id: 'item0', x: MIDDLE }),
      starUpItem({ id: 'item1', x: MIDDLE + DISTANCE }),
      starUpItem({ id: 'item2', x: MIDDLE + DISTANCE * 2 }),
    ]),
    group(
      {
        id: 'costGroup',
        x: DISTANCE * 3 + 2,
        y: 156,
        width: 160,
        height: 76,
        centred: true,
        layout: row({ gap: 6, align: 'middle', justify: 'middle' }),
      },
      [
        remoteIcon({ id: 'costImg', width: 40, height: 40 }),
        price({ id: 'costLabel', showsOwned: true, styleName: 'numberOnPaper', size: 20 }),
        label({ id: 'tiShiTxt', styleName: 'numberOnPaper', size: 20 }),
      ],
    ),
    group({ id: 'btnGroup', x: DISTANCE * 3 + 2, y: 236, width: 160, height: 76, centred: true, touchEnabled: true }, [
      goldButton({ id: 'face', label: '升星', width: 160, height: 76 }),
      redDot({ id: 'btnRed', x: 138, y: -6 }),
    ]),
  ]),
]);

/** What the next star of a hero brings, and whom it consumes. */
export class HeroStarUpUi extends skinned(ViewUiBase, HeroStarUpUiSkin) {
  private readonly itemList = [this.item0, this.item1, this.item2];
  private readonly lines = [
    { icon: this.attrImg0, now: this.valueTxt0, next: this.nextTxt0 },
    { icon: this.attrImg1, now: this.valueTxt1, next: this.nextTxt1 },
    { icon: this.attrImg2, now: this.valueTxt2, next: this.nextTxt2 },
    { icon: this.attrImg3, now: this.valueTxt3, next: this.nextTxt3 },
  ];
  private hero: HeroRecord | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    loadGrowthEffects();
    const { stars } = HeroCtrl.getInstance();
    for (const item of this.itemList) item.open = (node) => stars.openHeroChoiceUiFunc(node);
    this.addClick(this.btnGroup, () => this.hero && stars.send20006(this.hero.id));
    this.face.refusedWhen = () =>
      this.costLabel.isShort || this.itemList.some((item, i) => stars.choices.numOf(i) < (item.getItemData()?.num ?? 0));
    this.addClick(this.costGroup, () => HeroFuseCtrl.getInstance().openHeroFuseUi());
    this.addDataEventListener(HeroConst.SET_HERO_STAR_UP_UI_DATA, this.show, this);
    this.addDataEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.refresh, this);
    this.addDataEventListener(HeroConst.HERO_RED_CHANGE_EVENT, this.updateGoods, this);
    this.addDataEventListener(HeroConst.BACK_20009_DATA, this.showAttributes, this);
    this.addDataEventListener(HeroConst.UPDATE_HERO_STAR_UP_ITEM_NUM_DATA, this.showCount, this);
  }

  private refresh(): void {
    const now = this.hero && HeroCtrl.getInstance().getHeroDataByHeroId(this.hero.id);
    if (now) this.show(now);
  }

  private show(hero: HeroRecord): void {
    const isOther = hero.id !== this.hero?.id;
    this.hero = hero;
    // The next star's follow with the answer.
    if (isOther) this.showAttributes([]);
    const heroes = HeroCtrl.getInstance();
    const { id, base_id, star, stage } = hero;
    const needs = heroes.getHeroStarUpDataListByStar(base_id, star);
    if (!needs || !this.visible) return;
    heroes.stars.send20009(id, star + 1);
    showStarRow(this.curStarGroup, star);
    showStarRow(this.nextStarGroup, star + 1);
    this.lvMaxUpLabel.text = heroes.getStarConfigByStar(star)?.lev_limit ?? '';
    this.lvMaxUpLabel1.text = heroes.getStarConfigByStar(star + 1)?.lev_limit ?? '';
    const talent = heroes.getHeroTalentLevDataByStarAndStage(star + 1, stage);
    const words = talent && heroes.getHeroTalentDataByBaseIdAndTalentLev(base_id, talent.level)?.dec;
    this.descLabel.text = `激活天赋：${words || '无'}`;
    this.itemList.forEach((item, i) => item.updateData(needs.nodes[i]));
    this.updateGoods();
  }

  private showAttributes(next: readonly { key: number; value: number }[]): void {
    const attrs = this.hero?.attr_list ?? [];
    AttrNameConst.ATTR_POS_INDEX.forEach((wanted, i) => {
      const line = this.lines[i];
      line.icon.source = `sys_attr_icon_${wanted}`;
      line.now.text = attrs.find(({ key }) => key === wanted)?.value ?? 0;
      const value = RAISED.includes(wanted) ? next.find(({ key }) => key === wanted)?.value : undefined;
      line.next.text = value === undefined ? '' : `→ ${value}`;
    });
  }

  private showCount({ nodeIndex, num }: { nodeIndex: number; num: number }): void {
    const item = this.itemList[nodeIndex];
    if (num && num === item?.getItemData()?.num) item.playTweenEffect();
    item?.setChosen(this.chosenOf(nodeIndex));
  }

  private chosenOf(nodeIndex: number): HeroRecord[] {
    const heroes = HeroCtrl.getInstance();
    return heroes.stars.choices.heroesOf(nodeIndex, heroes.getHeroDataByRealm(0));
  }

  /** The goods that the star costs may have changed. */
  private updateGoods(): void {
    const { hero } = this;
    const heroes = HeroCtrl.getInstance();
    const needs = hero && heroes.getHeroStarUpDataListByStar(hero.base_id, hero.star);
    if (!needs || !this.visible) return;
    const { need_item: cost, nodes } = needs;
    this.costImg.visible = this.costImg.includeInLayout = cost !== null;
    this.costGroup.touchEnabled = cost === null;
    this.costLabel.visible = this.costLabel.includeInLayout = cost !== null;
    this.tiShiTxt.visible = this.tiShiTxt.includeInLayout = cost === null;
    if (cost) {
      this.costImg.icon = `item/${PropsCtrl.getInstance().getItemDataConfigByBaseId(cost.base_id)?.icon}.png`;
      this.costLabel.ask(cost.quantity, cost.base_id);
    } else this.tiShiTxt.runs = [TO_FUSION];
    const { stars } = heroes;
    const isThere = nodes.map((node) => stars.checkStarUpItemRedByNode(node, hero.id));
    nodes.forEach((_, i) => this.itemList[i].setRed(isThere[i], this.chosenOf(i)));
    this.btnRed.visible = !this.costLabel.isShort && isThere.every(Boolean);
  }
}
