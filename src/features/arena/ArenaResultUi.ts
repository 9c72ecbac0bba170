import { FightCtrl } from '../../battle/FightCtrl';
import { showVictory, victoryWord } from '../../battle/results/victoryShow';
import { playEffect } from '../../common/global/playEffect';
import { goldButton, group, image, jadeButton, label } from '../../core/kit/elements';
import { ETurn } from '../../core/views/Turns';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Label } from '../../engine/ui/Label';
import { row } from '../../engine/ui/layouts';
import type { Picture } from '../../engine/ui/Picture';
import { skinned } from '../../engine/ui/skin';
import { AwardGrid, awardScroll } from '../../player/rewards/AwardGrid';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { ArenaConst, type ArenaFightSide, type ArenaResultAwardItem } from './ArenaConst';
import { ArenaCtrl } from './ArenaCtrl';

const DEFEAT = { id: 1_000_038, x: 360, y: 348 };
const AWARDS_TOP = 606;
/** With several rows the last one is seen whole, and how the one above it ends. */
const MOST_HEIGHT = 263;
const BUTTONS = 114;
const NAME = { styleName: 'nameOnDark', size: 22, wraps: false, fits: true, width: 158, height: 30 } as const;
const change = { size: 30, visible: false } as const;
const arrow = { width: 28, height: 30, visible: false } as const;

const ArenaResultSkin = group({}, [
  group({ id: 'bgGroup', width: 720, height: AWARDS_TOP + BUTTONS, horizontalCenter: 0, verticalCenter: 0 }, [
    image({ id: 'ground', source: 'panel_paper', left: 30, right: 30, top: 400, bottom: 0 }),
    victoryWord,
    image({ source: 'panel_dark', x: 48, y: 462, width: 624, height: 126 }),
    headCell({ id: 'selfHead', x: 68, y: 486, scale: 0.88 }),
    label({ id: 'selfName', ...NAME, x: 178, y: 474 }),
    group({ x: 178, y: 508, layout: row({ gap: 6, align: 'middle' }) }, [
      label({ styleName: 'smallOnDark', text: '积分' }),
      label({ id: 'selfPoint', styleName: 'number', size: 22 }),
    ]),
    group({ x: 178, y: 538, height: 40, layout: row({ gap: 6, align: 'middle' }) }, [
      label({ id: 'selfChange', ...change }),
      image({ id: 'selfArrow', ...arrow }),
    ]),
    headCell({ id: 'otherHead', x: 564, y: 486, scale: 0.88 }),
    label({ id: 'enemyName', ...NAME, align: 'right', x: 384, y: 474 }),
    group({ right: 178, y: 508, layout: row({ gap: 6, align: 'middle' }) }, [
      label({ styleName: 'smallOnDark', text: '积分' }),
      label({ id: 'enemyPoint', styleName: 'number', size: 22 }),
    ]),
    group({ right: 178, y: 538, height: 40, layout: row({ gap: 6, align: 'middle' }) }, [
      label({ id: 'enemyChange', ...change }),
      image({ id: 'enemyArrow', ...arrow }),
    ]),
    awardScroll(AWARDS_TOP),
    group({ horizontalCenter: 0, bottom: 28, layout: row({ gap: 8 }) }, [
      jadeButton({ id: 'countBtn', label: '统计', width: 128 }),
      jadeButton({ id: 'replayBtn', label: '回放', width: 128 }),
      jadeButton({ id: 'confirmBtn', label: '确定', width: 128 }),
      goldButton({ id: 'backBtn', label: '返回擂台', width: 188 }),
    ]),
  ]),
]);

/** What has become of a challenge: both players, and what it has brought. */
abstract class ArenaResultUi extends skinned(ViewUiBase, ArenaResultSkin) {
  override readonly holdsUp = ETurn.reward;
  private readonly own = new HeadSlot(this.selfHead);
  private readonly other = new HeadSlot(this.otherHead);
  private readonly awards = new AwardGrid(this.awardScroll, { most: MOST_HEIGHT });

  constructor() {
    super();
    this.follow(ArenaCtrl.getInstance());
    this.isMainDown = false;
    this.showMask(true);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { results } = ArenaCtrl.getInstance();
    this.addClick(this.countBtn, () => FightCtrl.getInstance().showFightCountUi());
    this.addClick(this.replayBtn, () => FightCtrl.getInstance().replayCurRoundFight());
    this.addClick(this.confirmBtn, () => results.enterHangup());
    this.addClick(this.backBtn, () => results.backToArena());
    this.addDataEventListener(ArenaConst.UPDATE_FIGHT_RESULT_EVT, this.show, this);
  }

  protected show(own: ArenaFightSide, rival: ArenaFightSide, rewards: readonly ArenaResultAwardItem[] | null): void {
    this.own.updateData(own);
    this.selfName.text = own.name;
    this.selfPoint.text = own.point;
    this.other.updateData(rival);
    this.enemyName.text = rival.name;
    this.enemyPoint.text = rival.point;
    const goods = rewards?.map(({ itemId, data }) => ({ base_id: itemId, num: data?.num ?? 0 }));
    if (goods) this.bgGroup.height = AWARDS_TOP + this.awards.show(goods) + BUTTONS;
  }
}

/** Celebrates a victory, and shows which points have changed hands. */
export class ArenaFightSuccessUi extends ArenaResultUi {
  protected override childrenCreated(): void {
    super.childrenCreated();
    showVictory(this.bgGroup, this.winBg);
  }

  protected override show(own: ArenaFightSide, rival: ArenaFightSide, rewards: readonly ArenaResultAwardItem[] | null): void {
    super.show(own, rival, rewards);
    this.showChange(own, this.selfChange, this.selfArrow);
    this.showChange(rival, this.enemyChange, this.enemyArrow);
  }

  private showChange({ differPoint = 0, isUp }: ArenaFightSide, points: Label, sign: Picture): void {
    points.visible = sign.visible = true;
    sign.source = isUp ? 'sys_icon_1shang' : 'sys_icon_2shang';
    points.styleName = isUp ? 'newfontStyle28' : 'newfontStyle24';
    points.text = isUp ? `+${differPoint}` : differPoint;
  }
}

export class ArenaFightFailUi extends ArenaResultUi {
  protected override childrenCreated(): void {
    super.childrenCreated();
    playEffect(this.bgGroup, DEFEAT.id, { count: -1 })?.moveTo(DEFEAT.x, DEFEAT.y);
  }
}
