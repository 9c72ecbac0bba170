import { dialogFrame } from '../../core/kit/dialogFrame';
import { button, group, image, label } from '../../core/kit/elements';
import { loadedPicture } from '../../core/kit/loadedPicture';
import { dialog } from '../../core/views/DialogUi';
import { row } from '../../engine/ui/layouts';
import { skinned } from '../../engine/ui/skin';
import { heroCard } from '../../player/heroes/heroCard';
import { HeroItemSlot } from '../../player/heroes/HeroItemSlot';
import type { HeroRecord } from '../../player/heroes/HeroRecord';
import { EWayType } from '../../player/tips/TipsConst';
import { headCell } from '../../player/widgets/headCell';
import { HeadSlot } from '../../player/widgets/HeadSlot';
import { ArenaConst, type ArenaEnemyDetailInfo, type ArenaHead } from './ArenaConst';
import { ArenaCtrl } from './ArenaCtrl';
import { challengeButton } from './ChallengeButton';
import { PlayerFigure } from '../../player/heroes/PlayerFigure';

const CARD = { scale: 0.84, x: 396, y: 384, across: 142, down: 196 };
/** The rival with feathers and weapon stays in his picture. */
const FIGURE = { scale: 1.35, room: { from: -149, to: 149 } };
const NO_GUILD = '暂无';
/** An empty place of the team. */
const NOBODY = { base_id: 0, star: -1 };

/** The front row stands on the left, as in the rival's own window. */
const slot = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) =>
  heroCard({
    id: `heroSlot${n}`,
    x: CARD.x + (n > 3 ? CARD.across : 0),
    y: CARD.y + ((n - 1) % 3) * CARD.down,
    scale: CARD.scale,
  });

const ArenaInfoUiSkin = group({}, [
  group({ id: 'infoGroup', width: 720, height: 1280, horizontalCenter: 0, verticalCenter: 0 }, [
    group({ x: 20, y: 176, width: 680, height: 826 }, dialogFrame('对手信息')),
    headCell({ id: 'selfHead', x: 56, y: 272, scale: 0.92 }),
    label({ id: 'roleName', styleName: 'heading', size: 27, wraps: false, fits: true, x: 166, y: 274, width: 220, height: 36 }),
    label({ id: 'lvLabel', styleName: 'name', size: 22, x: 396, y: 279 }),
    label({ styleName: 'bodySmall', text: '军团', x: 166, y: 318 }),
    label({
      id: 'guildLabel',
      styleName: 'name',
      size: 21,
      text: NO_GUILD,
      wraps: false,
      fits: true,
      x: 212,
      y: 316,
      width: 170,
    }),
    label({ styleName: 'bodySmall', text: '积分', x: 396, y: 318 }),
    label({ id: 'pointLabel', styleName: 'name', size: 21, x: 442, y: 316 }),
    image({ source: 'icon_power', x: 514, y: 306, width: 38, height: 38 }),
    label({ id: 'fightLabel', styleName: 'name', size: 23, colour: '#b32a1e', x: 554, y: 314 }),
    image({ id: 'bgImage', x: 56, y: 384 }),
    group({ id: 'modelGroup', x: 211, y: 736, touchEnabled: false }),
    slot(1),
    slot(2),
    slot(3),
    slot(4),
    slot(5),
    slot(6),
    group({ x: 56, y: 828, width: 312, height: 44, layout: row({ gap: 8, align: 'middle', justify: 'middle' }) }, [
      image({ source: 'lt_ticket', width: 40, height: 40 }),
      label({ styleName: 'body', text: '挑战书' }),
      label({ id: 'currenyLabel', styleName: 'numberOnPaper' }),
      button({ id: 'addBtn', look: { up: 'btn_plus' }, width: 42, height: 42, touchMargin: 15 }),
    ]),
    challengeButton({ id: 'chanllageBtn', x: 112, y: 886 }),
  ]),
]);

/** A rival: his figure, his team, and the way to challenge him. */
export class ArenaInfoUi extends skinned(dialog(ArenaCtrl, { grows: false }), ArenaInfoUiSkin) {
  private readonly head = new HeadSlot(this.selfHead);
  private readonly figure = this.modelGroup.addChild(new PlayerFigure());
  private readonly slots = [
    ...[this.heroSlot1, this.heroSlot2, this.heroSlot3],
    ...[this.heroSlot4, this.heroSlot5, this.heroSlot6],
  ].map((card) => new HeroItemSlot(card));

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bgImage.source = loadedPicture('arena/lt_bg_xx.png');
    Object.assign(this.figure, FIGURE);
    const arena = ArenaCtrl.getInstance();
    this.addClick(this.chanllageBtn, () => arena.chanllageEnemyFormDetail());
    this.addClick(this.addBtn, () => arena.addCurreny());
    this.addDataEventListener(ArenaConst.UPDATE_INFO_VIEW_EVT, this.show, this);
    this.addDataEventListener(ArenaConst.UPDATE_ITEM_VIEW_EVT, (count) => (this.currenyLabel.text = count), this);
    this.addDataEventListener(ArenaConst.UPDATE_CHANLLAGE_BTN_EVT, (isFree) => (this.chanllageBtn.isFree = isFree), this);
  }

  private show(tickets: number, rival: ArenaEnemyDetailInfo, heroes: ReadonlyMap<number, HeroRecord>, head: ArenaHead): void {
    this.currenyLabel.text = tickets;
    this.roleName.text = rival.name;
    this.lvLabel.text = rival.lvContent;
    this.pointLabel.text = rival.point;
    this.fightLabel.text = rival.fight;
    this.guildLabel.text = rival.guildName || NO_GUILD;
    this.figure.show(rival);
    this.slots.forEach((card, i) => {
      const hero = heroes.get(i + 1);
      card.wayType = EWayType.roleInfoUi;
      card.nullVisible = false;
      card.updateData(hero ?? NOBODY, hero !== undefined);
    });
    this.head.updateData({ id: head.rid, lev: head.lev, looks: head.looks });
  }
}
