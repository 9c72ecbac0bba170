import { type AttrEntry, AttrNameConst } from '../../common/global/AttrNameConst';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { goldButton, group, image, label, remoteIcon } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, type Skin, skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { GetWayCtrl } from '../../player/getway/GetWayCtrl';
import { stageTalent } from '../../player/heroes/growthResult';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { PropsConst } from '../../player/items/PropsConst';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { price } from '../../player/widgets/Price';
import { loadGrowthEffects } from './growthEffects';

const LEVEL_LIMIT = 9999;

const WIDTH = 600;
const LINE = { width: WIDTH - 60, height: 50 };

const HeroPromotionItemSkin = group(LINE, [
  group({ id: 'attrGroup', ...LINE }, [
    image({ source: 'line_paper', left: 0, right: 0, bottom: -2 }),
    image({ id: 'iconImg', x: 10, y: 5 }),
    label({ id: 'attrNameLabel', styleName: 'name', x: 58, y: 10 }),
    label({ id: 'curValueLabel', styleName: 'numberOnPaper', align: 'right', x: 180, y: 8, width: 130 }),
    image({ source: 'arrow_right', x: 336, y: 11, width: 28, height: 28 }),
    label({ id: 'nextValueLabel', styleName: 'numberOnPaper', colour: '#2f7a2a', x: 390, y: 8 }),
  ]),
]);

/** One value as it is and as the next stage makes it. */
class HeroPromotionItem extends skinned(Group, HeroPromotionItemSkin) {
  show({ key, value }: AttrEntry, next: AttrEntry | undefined): void {
    const isLimit = key === LEVEL_LIMIT;
    this.iconImg.source = `sys_attr_icon_${isLimit ? 'levmax' : key}`;
    this.attrNameLabel.text = `${isLimit ? '等级上限' : AttrNameConst.GETATTRNAME(key)}：`;
    this.curValueLabel.text = value;
    this.nextValueLabel.text = next?.key === key ? next.value : '';
  }
}

const line = element(HeroPromotionItem);
const lineAt = <const Id extends string>(id: Id, place: number) => line({ id, x: 30, y: 104 + place * (LINE.height + 4) });

const cost = <const Icon extends Skin, const Amount extends string>(icon: Icon, amount: Amount, x: number) =>
  group({ x, y: 500, width: 262, height: 52 }, [
    image({ source: 'input_lacquer', left: 0, right: 0, top: 0, bottom: 0 }),
    group({ left: 0, right: 0, height: 52, layout: row({ gap: 8, justify: 'middle', align: 'middle' }) }, [
      icon,
      price({ id: amount, showsOwned: true, size: 22 }),
    ]),
  ]);

const HeroPromotionUiSkin = group({}, [
  group({ id: 'group', width: WIDTH, height: 680, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('武将突破'),
    group({ id: 'attrGroup' }, [
      lineAt('item0', 0),
      lineAt('item1', 1),
      lineAt('item2', 2),
      lineAt('item3', 3),
      lineAt('item4', 4),
    ]),
    group({ x: 30, y: 390, width: WIDTH - 60, height: 92 }, [
      image({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
      label({ styleName: 'name', size: 22, colour: '#b32a1e', text: '突破天赋', x: 18, verticalCenter: 0 }),
      label({ id: 'descLabel', styleName: 'body', fits: true, verticalAlign: 'middle', x: 126, y: 12, width: 396, height: 68 }),
    ]),
    cost(remoteIcon({ id: 'goodsImg', width: 44, height: 44 }), 'goodsNumLabel', 30),
    cost(image({ source: 'tubiao_4', width: 40, height: 40 }), 'moneyLabel', 308),
    goldButton({ id: 'btn', label: '突破', width: 240, height: 76, horizontalCenter: 0, bottom: 32 }),
  ]),
]);

/** What the next stage of a hero brings, and what it costs. */
export class HeroPromotionUi extends skinned(dialog(HeroCtrl), HeroPromotionUiSkin) {
  private readonly lines = [this.item0, this.item1, this.item2, this.item3, this.item4];
  private hero: HeroRecord | undefined;
  /** Which goods the price is in. */
  private goodsId = 0;

  constructor() {
    super();
    loadGrowthEffects();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.btn, this.promote);
    this.btn.refusedWhen = () => this.moneyLabel.isShort || this.goodsNumLabel.isShort;
    this.addDataEventListener(HeroConst.SET_HERO_PROMOTION_UI_DATA, this.setData, this);
  }

  private setData({ data: hero, next_attr }: { data: HeroRecord; next_attr: readonly AttrEntry[] }): void {
    this.hero = hero;
    const current = this.valuesOf(hero, hero.stage, hero.attr_list);
    const next = this.valuesOf(hero, hero.stage + 1, next_attr);
    this.lines.forEach((one, i) => {
      one.visible = i < current.length;
      if (one.visible) one.show(current[i], next[i]);
    });
    this.descLabel.text = stageTalent(HeroCtrl.getInstance(), hero.base_id, hero.stage + 1) ?? '';
    this.showPrice(hero);
  }

  /** The highest level in a stage, then the four base attributes. */
  private valuesOf({ star }: HeroRecord, stage: number, attrs: readonly AttrEntry[]): AttrEntry[] {
    const limit = HeroCtrl.getInstance().getHeroLevLimitDataByStarAndStage(star, stage)?.lev_limit;
    const base = AttrNameConst.ATTR_POS_INDEX.flatMap((wanted) => attrs.filter(({ key }) => key === wanted));
    return limit === undefined ? base : [{ key: LEVEL_LIMIT, value: limit }, ...base];
  }

  private showPrice({ career, stage }: HeroRecord): void {
    const loss = HeroCtrl.getInstance().getHeroStageAttrByCareerAndStage(career, stage)?.loss;
    for (const { label: kind, base_id = 0, num = 0 } of Object.values(loss || {})) {
      if (kind === 'item') {
        this.goodsId = base_id;
        this.goodsImg.icon = `item/${PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id)?.icon}.png`;
        this.goodsNumLabel.ask(num, base_id);
      } else if (kind === 'coin') this.moneyLabel.ask(num, PropsConst.BASE_ID_ICON);
    }
  }

  /** The purse lacks what the stage has cost before the answer comes. */
  private promote(): void {
    if (!this.hero || NetMgr.getInstance().isAwaited(NProtoNum.S20005)) return;
    if (this.moneyLabel.isShort) GetWayCtrl.getInstance().showGetWayUi(PropsConst.BASE_ID_ICON);
    else if (this.goodsNumLabel.isShort) GetWayCtrl.getInstance().showGetWayUi(this.goodsId);
    else HeroCtrl.getInstance().growth.send20005(this.hero.id);
  }
}
