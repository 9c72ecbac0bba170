import { buttonLooks } from '../../core/kit/buttonLooks';
import { dialogFrame } from '../../core/kit/dialogFrame';
import { group, image, jadeButton, label, panel } from '../../core/kit/elements';
import { DialogUi } from '../../core/views/DialogUi';
import { Group } from '../../engine/ui/Group';
import { row } from '../../engine/ui/layouts';
import { element, skinned } from '../../engine/ui/skin';
import { ComHeroHeadSlot } from '../../player/widgets/ComHeroHeadSlot';
import { heroHeadCell } from '../../player/widgets/heroHeadCell';
import type { ContestCtrl } from './ContestCtrl';
import { playerName } from './ContestModel';
import { WarlordsConst } from './WarlordsConst';
import { WarlordsCtrl } from './WarlordsCtrl';
import type { ContestBracketEntry, ContestGameEntry, ContestGameSide } from './warlordsMessages';

const GAME = { width: 632, height: 232, gap: 10 };
const TOP = 176;
/** Three abreast, in two lines. */
const HEADS = [0, 1, 2, 3, 4, 5].map((i) => ({ x: (i % 3) * 78, y: 58 + Math.floor(i / 3) * 82, scale: 0.66 }));

const SideSkin = group({ width: 236, height: GAME.height }, [
  group({ y: 14, height: 36, layout: row({ gap: 6, align: 'middle' }) }, [
    image({ id: 'resultIcon', width: 40, height: 40 }),
    label({ id: 'fightLab', styleName: 'name', size: 19 }),
  ]),
  heroHeadCell({ id: 'item1', ...HEADS[0] }),
  heroHeadCell({ id: 'item2', ...HEADS[1] }),
  heroHeadCell({ id: 'item3', ...HEADS[2] }),
  heroHeadCell({ id: 'item4', ...HEADS[3] }),
  heroHeadCell({ id: 'item5', ...HEADS[4] }),
  heroHeadCell({ id: 'item6', ...HEADS[5] }),
]);

/** What somebody fought a game with, and how it ended for him. */
class GameSide extends skinned(Group, SideSkin) {
  private readonly cells = [this.item1, this.item2, this.item3, this.item4, this.item5, this.item6];
  private readonly heads = this.cells.map((cell) => new ComHeroHeadSlot(cell));

  show({ fc, result, hero_list }: ContestGameSide): void {
    this.fightLab.text = `战斗力：${fc}`;
    this.resultIcon.source = result === 1 ? 'lt_icon_1sheng' : 'lt_icon_2bai';
    this.heads.forEach((head, i) => {
      head.updateData(hero_list[i]);
      this.cells[i].visible = i < hero_list.length;
    });
  }
}

const gameSide = element(GameSide);

const RoundSkin = group({ width: GAME.width, height: GAME.height, visible: false }, [
  panel({ source: 'panel_inset', left: 0, right: 0, top: 0, bottom: 0 }),
  gameSide({ id: 'leftSide', x: 14 }),
  gameSide({ id: 'rightSide', x: 386 }),
  label({ id: 'roundLab', styleName: 'heading', size: 24, horizontalCenter: 0, y: 70 }),
  jadeButton({
    id: 'lookBtn',
    look: buttonLooks.jadeSmall,
    label: '回放',
    horizontalCenter: 0,
    y: 116,
    width: 112,
    height: 56,
    touchMargin: 8,
  }),
]);

const round = element(class extends skinned(Group, RoundSkin) {});
const GAMES = 3;
const heightFor = (games: number): number => TOP + games * (GAME.height + GAME.gap) + 26;
const roundAt = (i: number) => ({ x: 24, y: TOP + i * (GAME.height + GAME.gap) });

const WarlordsConstVedioSkin = group({}, [
  group({ id: 'group', width: 680, height: heightFor(GAMES), horizontalCenter: 0, verticalCenter: 0 }, [
    ...dialogFrame('比赛回放'),
    label({ id: 'nameLab1', styleName: 'name', align: 'right', wraps: false, fits: true, x: 30, y: 118, width: 236, height: 34 }),
    label({ id: 'scoreLab', styleName: 'numberOnPaper', size: 32, horizontalCenter: 0, y: 112 }),
    label({ id: 'nameLab2', styleName: 'name', wraps: false, fits: true, x: 414, y: 118, width: 236, height: 34 }),
    round({ id: 'roundGroup1', ...roundAt(0) }),
    round({ id: 'roundGroup2', ...roundAt(1) }),
    round({ id: 'roundGroup3', ...roundAt(2) }),
    label({ id: 'noneLab', text: '尚未开战', horizontalCenter: 0, y: TOP + 90, visible: false }),
  ]),
]);

/** The games of a match, one below the other, to be seen again. */
export class WarlordsContestVedioUi extends skinned(DialogUi, WarlordsConstVedioSkin) {
  private readonly rounds = [this.roundGroup1, this.roundGroup2, this.roundGroup3];
  private pair: readonly ContestBracketEntry[] = [];
  private games: readonly ContestGameEntry[] = [];

  constructor(private readonly ctrl: ContestCtrl = WarlordsCtrl.getInstance()) {
    super(ctrl);
    this.setTweenObject(this.group);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.rounds.forEach(({ roundLab, lookBtn }, i) => {
      roundLab.text = `第${'一二三'[i]}局`;
      this.addClick(lookBtn, () => this.games[i] && this.ctrl.lookGame(this.games[i].record_id));
    });
    this.addDataEventListener(WarlordsConst.INIT_VEDIO_INFO_EVT, this.showPair, this);
    this.addDataEventListener(WarlordsConst.UPDATE_GAMES_EVT, this.showGames, this);
  }

  private showPair(pair: readonly ContestBracketEntry[]): void {
    this.pair = pair;
    [this.nameLab1.text, this.nameLab2.text] = pair.map(playerName);
  }

  /** Whoever has attacked stands on the left, and so does his score. */
  private showGames(told: readonly ContestGameEntry[]): void {
    // One without its two fighters has nothing to show.
    const games = told.filter(({ role_list }) => role_list.length === 2);
    this.games = games;
    this.rounds.forEach(({ leftSide, rightSide }, i) => {
      this.rounds[i].visible = i < games.length;
      if (!games[i]) return;
      leftSide.show(games[i].role_list[0]);
      rightSide.show(games[i].role_list[1]);
    });
    const last = games.at(-1);
    this.noneLab.visible = !last;
    this.group.height = heightFor(Math.max(games.length, 1));
    this.scoreLab.text = '0 : 0';
    if (!last) return;
    const isTurned = !last.role_list[0].role_id.isEqual(this.pair[0].id);
    const wins = this.pair.slice(0, 2).map(({ win }) => win);
    this.scoreLab.text = (isTurned ? wins.reverse() : wins).join(' : ');
    [this.nameLab1.text, this.nameLab2.text] = last.role_list.map(playerName);
  }
}
