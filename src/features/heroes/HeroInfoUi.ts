/*
 * Shows one hero's level, stage, skills and talents, and sends the requests that raise level or
 * stage. `show` is the one way in for a record, whether the window sends it or `refresh` fetches
 * it again after a change in the bag. It settles first which buttons are visible, then the prices,
 * then the talents. A request changes nothing here by itself: the page moves on only when the
 * roster's event brings the new record.
 */
import { clientTables } from '../../core/clientTables';
import { button, goldButton, group, image, label, redDot } from '../../core/kit/elements';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { NetMgr } from '../../net/NetMgr';
import { NProtoNum } from '../../net/NProtoNum';
import { GetWayCtrl } from '../../player/getway/GetWayCtrl';
import { HeroConst } from '../../player/heroes/HeroConst';
import { HeroCtrl } from '../../player/heroes/HeroCtrl';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { PropsConst } from '../../player/items/PropsConst';
import { floatGain } from '../../player/widgets/floatGain';
import { heldButton } from '../../player/widgets/HeldButton';
import { price } from '../../player/widgets/Price';
import { awakeLevels, openTalents, showAbilities, showStagePips, stagePips } from '../../player/heroes/heroAbilities';

/** Up to this level the button raises several levels at once. */
const MANY_AT_ONCE = { below: 60, count: 5 };
const SKILL_DISTANCE = 126;

/**
 * The type parameter keeps the id a literal, so that `moneyLabel` and `expLabel` are known as
 * parts of the skin.
 */
const cost = <Id extends string>(icon: string, id: Id) => [
  image({ source: icon, width: 36, height: 36 }),
  price({ id, styleName: 'numberOnPaper', size: 22 }),
];

/**
 * `btnGroup` and `stageUpBtn` lie on the same spot, and so do `costGroup` and `lvSxLabel`.
 * `showStage` must never show both of a pair.
 */
const HeroInfoSkin = group({}, [
  group({ id: 'group', left: 24, right: 24, bottom: 178, height: 330 }, [
    group({ x: 0, y: 4, height: 44, layout: row({ gap: 8, align: 'middle' }) }, [
      image({ id: 'careerImg' }),
      label({ id: 'heroCareerLabel', styleName: 'name', size: 22 }),
    ]),
    group({ id: 'starGroup', horizontalCenter: 0, y: 8, layout: row({ gap: 2 }) }, [...stagePips]),
    group({ right: 0, y: 4, height: 44, layout: row({ gap: 8, align: 'middle' }) }, [
      label({ styleName: 'bodySmall', text: '等级' }),
      label({ id: 'levLabel', styleName: 'numberOnPaper' }),
    ]),
    group({ id: 'addLevLabelGroup', right: 0, y: 0, width: 113, height: 30 }),
    image({ source: 'line_paper', left: 0, right: 0, y: 54 }),

    group({ id: 'skillGroup', x: 0, y: 66, width: 360, height: 108 }),
    group({ id: 'tianfuGroup', right: 0, y: 66, width: 220, height: 108 }, [
      label({ id: 'talent_num_label_desc', styleName: 'name', size: 22, horizontalCenter: 0, y: 8 }),
      label({ id: 'talent_num_label', visible: false }),
      button({
        id: 'talentBtn',
        look: { up: 'btn_jade_small', down: 'btn_jade_small_down', labelStyle: 'buttonJade', labelY: -3 },
        label: '天赋',
        horizontalCenter: 0,
        y: 48,
        width: 132,
        height: 56,
      }),
    ]),
    label({ id: 'noTianFuLabel', styleName: 'bodySmall', text: '该武将没有天赋', x: 392, y: 108, visible: false }),
    label({
      id: 'next_talent_label',
      styleName: 'bodySmall',
      fits: true,
      wraps: false,
      verticalAlign: 'middle',
      left: 0,
      right: 0,
      y: 186,
      height: 32,
    }),

    group({ id: 'costGroup', x: 0, y: 244, height: 64, layout: row({ gap: 8, align: 'middle' }) }, [
      ...cost('tubiao_4', 'moneyLabel'),
      ...cost('tubiao_13', 'expLabel'),
    ]),
    label({ id: 'lvSxLabel', styleName: 'warning', text: '已达等级上限', x: 0, y: 262, visible: false }),
    heldButton({ id: 'btnGroup', right: 0, y: 238, width: 220, height: 76 }, [
      goldButton({ id: 'shengJiBtn', width: 220, height: 76, label: '升级' }),
      redDot({ id: 'shengJiRed', x: 198, y: -6 }),
    ]),
    group({ id: 'stageUpBtn', right: 0, y: 238, width: 220, height: 76, centred: true, touchEnabled: true, visible: false }, [
      goldButton({ width: 220, height: 76, label: '突破' }),
      redDot({ id: 'shengjieRed', x: 198, y: -6 }),
    ]),
  ]),
]);

/** What a hero can do, and what its next levels cost. */
export class HeroInfoUi extends skinned(ViewUiBase, HeroInfoSkin) {
  /**
   * The record shown last, which `show` also compares with the next one to find out how many
   * levels were gained.
   */
  private hero: HeroRecord | undefined;
  /** Higher the hero can't rise in its stage. */
  private can_up_maxLev = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Tap and hold share `levelUp`, but only the tap is held back while an answer is due.
    this.addClick(this.btnGroup, () => this.isRising || this.levelUp());
    this.btnGroup.whileHeld(() => this.levelUp());
    this.shengJiBtn.refusedWhen = () => this.moneyLabel.isShort || this.expLabel.isShort;
    // Asks for the stage after the present one; `showStage` shows this button only when that stage
    // is within reach.
    this.addClick(this.stageUpBtn, () => this.hero && HeroCtrl.getInstance().growth.send20008(this.hero.id, this.hero.stage + 1));
    this.addClick(this.talentBtn, () => this.hero && openTalents(this.hero));
    this.addDataEventListener(HeroConst.SET_HERO_INFO_UI_DATA, this.show, this);
    this.addDataEventListener(HeroConst.SET_HERO_BAG_UI_DATA, this.refresh, this);
    this.addDataEventListener(HeroConst.HERO_RED_CHANGE_EVENT, this.updateAsset, this);
  }

  /** The player's coins or experience have changed. */
  private updateAsset(): void {
    // The event can come before any hero has been shown.
    if (!this.hero) return;
    this.showCost(this.hero);
    this.shengjieRed.visible = RedCtrl.getInstance().getRedDotIsShow(
      HeroConst.HERO_SYSTEM_RED_HERO_MAIN_STAGEUP_PAGE_ + this.hero.id,
    );
  }

  private refresh(): void {
    // A hero who is no longer in the roster leaves the page as it is; the window around it deals
    // with that.
    const now = this.hero && HeroCtrl.getInstance().getHeroDataByHeroId(this.hero.id);
    if (now) this.show(now);
  }

  private show(hero: HeroRecord): void {
    // Must be read before the field is overwritten. It stays undefined for another hero, so that a
    // switch from level 20 to level 50 doesn't float +30.
    const before = this.hero?.id === hero.id ? this.hero : undefined;
    this.hero = hero;
    this.showStage(hero);
    // What isn't shown has no price.
    this.updateAsset();
    this.showNextTalent(hero);
    // Skills depend on `base_id` alone, so for the same hero they needn't be built again. From
    // level 20 to 25, +5 floats up instead.
    if (!before) showAbilities(this, hero.base_id, SKILL_DISTANCE);
    else if (hero.lev > before.lev) floatGain(this.addLevLabelGroup, `+${hero.lev - before.lev}`);
  }

  // ---- Levels and stages

  private showStage({ base_id, lev, star, stage }: HeroRecord): void {
    const heroes = HeroCtrl.getInstance();
    const highest = heroes.getHeroLevLimitDataByStarAndStage(star, stage)?.lev_limit;
    // Without a row for this star and stage there is no limit to show, so labels and buttons stay
    // as they were.
    if (highest === undefined) return;
    showStagePips(this, star, stage);
    this.can_up_maxLev = highest;
    this.levLabel.text = `${lev}/${highest}`;

    // The lowest of three bounds: a hero of 4 stars whose kind can reach 6 gets at most stage 4,
    // or less if `HERO_STAGE_MAX` is lower. An unknown kind gets none.
    const stages = Math.min(star, heroes.getHeroBaseByBaseId(base_id)?.max_star ?? 0, HeroConst.HERO_STAGE_MAX);
    const isStageDue = lev >= highest && stage < stages;
    // Past the last stage, the level must also have reached the limit of the star itself. A star
    // without a row counts as having no limit, so the hero is never called done.
    const isDone = lev >= highest && lev >= (heroes.getStarConfigByStar(star)?.lev_limit ?? Infinity);
    this.stageUpBtn.visible = isStageDue;
    // The label covers both cases: with a stage due the stage button stands beside it, otherwise
    // the label stands alone.
    this.lvSxLabel.visible = isStageDue || isDone;
    this.btnGroup.visible = this.costGroup.visible = !this.lvSxLabel.visible;
    // A finger may still be down when the limit is reached, and a hidden button must not go on
    // asking.
    if (!this.btnGroup.visible) this.btnGroup.letGo();
  }

  private showCost({ career, lev, star, stage }: HeroRecord): void {
    const heroes = HeroCtrl.getInstance();
    const highest = heroes.getHeroLevLimitDataByStarAndStage(star, stage)?.lev_limit ?? lev;
    const isSingle = lev >= MANY_AT_ONCE.below;
    // Below level 60 the price is for up to five levels, but not past the stage's limit: level 42
    // with limit 45 asks for the way to 45, level 30 for the way to 35. From 60 on it is one level
    // at a time.
    const cost = heroes.growth.getMoreLevUpData(career, lev, isSingle ? lev + 1 : Math.min(lev + MANY_AT_ONCE.count, highest));
    if (!cost) return;
    this.moneyLabel.ask(cost.coin, PropsConst.BASE_ID_ICON);
    this.expLabel.ask(cost.hero_exp, PropsConst.BASE_ID_HERO_EXP);
    // The dot needs both coins and experience; one of them short is enough to hide it.
    this.shengJiRed.visible = !this.moneyLabel.isShort && !this.expLabel.isShort;
    // The count comes from the price data, so the caption names the levels that the shown price
    // pays for.
    this.shengJiBtn.label = isSingle ? '升级' : `升${cost.num}级`;
  }

  /** A tap waits for the answer, which tells what the next levels cost; a held button doesn't, nor a guide, which counts taps. */
  private get isRising(): boolean {
    return NetMgr.getInstance().isAsked(NProtoNum.S20004) && !clientTables().isGuiding();
  }

  /** Asks for the next levels, or shows where to get what they cost. False when a held button need not ask again. */
  private levelUp(): boolean {
    const { hero } = this;
    if (!hero) return false;
    // Relies on the prices that `showCost` asked for last. If both are short, the coins come first
    // and only their sources are shown.
    if (this.moneyLabel.isShort || this.expLabel.isShort) {
      GetWayCtrl.getInstance().showGetWayUi(this.moneyLabel.isShort ? PropsConst.BASE_ID_ICON : PropsConst.BASE_ID_HERO_EXP);
      return false;
    }
    // The limit comes from `showStage`. False here also ends a hold once the hero has got there.
    if (hero.lev >= this.can_up_maxLev) return false;
    // The request names only the hero, not how many levels.
    HeroCtrl.getInstance().growth.send20004(hero.id);
    return true;
  }

  // ---- Talents

  private showNextTalent(hero: HeroRecord): void {
    const heroes = HeroCtrl.getInstance();
    const levels = awakeLevels(hero);
    const talents = heroes.getHeroTalentDataListByBaseId(hero.base_id, levels);
    this.tianfuGroup.visible = this.next_talent_label.visible = talents.length > 0;
    this.noTianFuLabel.visible = !talents.length;
    const awake = talents.filter(({ isActivate }) => isActivate).length;
    this.talent_num_label.text = String(awake);
    this.talent_num_label_desc.text = `已激活${awake}条天赋`;
    // The next talent is the one a level above the last awake entry. With no entry at all the
    // search starts at level 1, and when nothing is found every talent counts as awake.
    const next = heroes.getHeroTalentDataByBaseIdAndTalentLev(hero.base_id, (levels.at(-1)?.level ?? 0) + 1);
    this.next_talent_label.text = next ? `下条激活：${next.dec}` : '天赋已经全部激活';
  }

  override onHide(): void {
    // Hiding the page under a pressed finger would otherwise leave the hold running.
    this.btnGroup.letGo();
    super.onHide();
  }
}
