import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { button, group, image, jadeButton, label, redButton, remoteIcon } from '../../core/kit/elements';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { AdventureConst, potionType } from './AdventureConst';
import { AdventureCtrl } from './AdventureCtrl';
import { AdventureHeroItemSlot, markFighter } from './AdventureHeroItemSlot';
import type { PotionTold } from './adventureRecords';
import { AdventureUseSpecialBossItem } from './AdventureUseSpecialBossItem';

export const POTIONS = {
  [potionType.life]: {
    name: '金疮药',
    icon: 'adventure/19.png',
    desc: '效果：使用后可为武将回复50%的生命',
    unchosen: '请选择使用目标',
    useless: '武将已全部阵亡，用药也无济于事',
  },
  [potionType.soul]: {
    name: '追魂散',
    icon: 'adventure/20.png',
    desc: '效果：使用后可直接击杀1个守卫',
    unchosen: '请选择击杀目标',
    useless: '当前没有可以击杀的守卫',
  },
};

const AdventureUseSpecialUiSkin = group({}, [
  group({ id: 'group', width: 660, height: 600, horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('使用道具'),
    image({ source: 'panel_inset', left: 24, right: 24, y: 96, height: 170 }),
    remoteIcon({ id: 'iconImg', x: 42, y: 122, width: 116, height: 116 }),
    label({ id: 'nameLabel', styleName: 'heading', x: 180, y: 108 }),
    label({ id: 'descLabel', styleName: 'bodySmall', x: 180, y: 148 }),
    label({ id: 'remainLabel', styleName: 'body', x: 180, y: 184 }),
    label({ id: 'numLabel', styleName: 'body', x: 180, y: 220 }),
    button({ id: 'addBtn', look: { up: 'btn_plus' }, x: 560, y: 180, width: 48, height: 48, touchMargin: 10 }),
    label({ id: 'hintLabel', styleName: 'bodySmall', horizontalCenter: 0, y: 280 }),
    group({ id: 'itemGroup', horizontalCenter: 0, y: 318, layout: row({ gap: 8 }) }),
    group({ id: 'bossGroup', horizontalCenter: 0, y: 318, layout: row({ gap: 10 }) }),
    jadeButton({ id: 'noBtn', label: '取消', x: 100, bottom: 38, width: 210 }),
    redButton({ id: 'okBtn', label: '使用', x: 350, bottom: 38, width: 210 }),
  ]),
]);

/** A potion, and for whom it shall be: one of the team, or one of the guards. */
export class AdventureUseSpecialUi extends skinned(
  dialog(AdventureCtrl, { isMainDown: false, grows: false }),
  AdventureUseSpecialUiSkin,
) {
  private type = potionType.life;
  private heroes: AdventureHeroItemSlot[] = [];
  private guards: AdventureUseSpecialBossItem[] = [];
  /** The hero's id, or the guard's slab. */
  private target = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addClick(this.noBtn, this.onHide);
    this.addClick(this.okBtn, this.use);
    this.addClick(this.addBtn, () => AdventureCtrl.getInstance().merchants.openBatchBuyUi());
    this.addDataEventListener(AdventureConst.SET_ADVENTURE_USE_SPECIAL_UI_DATA, this.show, this);
    this.addDataEventListener(AdventureConst.SELECT_USE_SPECIAL_CHOICE_HERO, this.chooseHero, this);
    this.addDataEventListener(AdventureConst.SELECT_USE_SPECIAL_CHOICE_BOSS, this.chooseGuard, this);
    this.addDataEventListener(AdventureConst.UPDATE_ADVENTURE_MAIN_UI_ASSET_DATA, this.countSupplies, this);
  }

  private show(...told: PotionTold): void {
    const [type, targets, held, usesLeft, fighter] = told;
    const chosen = this.target;
    const { name, icon, desc, useless } = POTIONS[type];
    this.type = type;
    this.nameLabel.text = name;
    this.descLabel.text = desc;
    this.iconImg.icon = icon;
    this.addBtn.visible = type === potionType.soul;
    this.showCounts(held, usesLeft);
    this.hintLabel.text = targets.some((target) => !('curHp' in target) || target.curHp) ? '点击选择使用目标' : useless;
    for (const slot of [...this.heroes, ...this.guards]) slot.destroy();
    this.heroes = [];
    this.guards = [];
    this.target = 0;
    if (told[0] === potionType.life) {
      this.heroes = told[1].map((hero) => {
        const slot = this.itemGroup.addChild(new AdventureHeroItemSlot());
        slot.updateData(hero);
        slot.whenTapped = (tapped) => AdventureCtrl.getInstance().potions.clickUseUiHeroItem(tapped);
        return slot;
      });
      this.chooseHero(chosen);
      if (!this.target) this.chooseHero(fighter);
    } else {
      this.guards = told[1].map((slab) => this.bossGroup.addChild(new AdventureUseSpecialBossItem(slab)));
      if (told[1].some(({ id }) => id === chosen)) this.chooseGuard(chosen);
    }
  }

  private showCounts(held: number, usesLeft: number): void {
    this.remainLabel.text = `${POTIONS[this.type].name}剩余：${held}`;
    this.numLabel.text = `本轮剩余使用次数：${usesLeft}`;
  }

  /** Potions can be bought meanwhile. */
  private countSupplies(life: number, soul: number, _tokens: number, lifeLeft: number, soulLeft: number): void {
    if (this.type === potionType.life) this.showCounts(life, lifeLeft);
    else this.showCounts(soul, soulLeft);
  }

  private chooseHero(id: number): void {
    this.target = markFighter(this.heroes, id)?.hero_data.id ?? 0;
  }

  private chooseGuard(id: number): void {
    this.target = id;
    for (const guard of this.guards) guard.select = guard.slab.id === id;
  }

  private use(): void {
    const { potions } = AdventureCtrl.getInstance();
    if (!this.target) GlobalCtrl.getInstance().showErrorMsg(POTIONS[this.type].unchosen);
    else if (this.type === potionType.life) potions.send11078(this.target);
    else potions.send11079(this.target);
  }
}
