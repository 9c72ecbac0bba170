/*
 * Describes the list windows of the single rankings as settings for `RankListUi`: the type, the
 * caption, the kind of row, and how the first place and the player's own result are worded. Small
 * functions turn a row or a page into a number or text, and some serve both the rows and the first
 * place so that the two read alike. Abstract classes in between hold what several rankings share,
 * such as floors, scores or races.
 */
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { rankRow } from '../../player/widgets/RankedPlayer';
import { RankType } from './RankConst';
import { RankListUi } from './RankListUi';
import type { RankData, RankItemData } from './rankMessages';

/** A row that shows one thing beside its player. */
const rowsWith = (valueOf: (player: RankItemData) => number | string) =>
  rankRow<RankItemData>((player) => ({ ...player, value: valueOf(player) }));

const mainValue = ({ val1 }: RankItemData): number => val1.dataNum;
/**
 * Created once and shared by the lists whose rows show a bare number.
 */
const Numbers = rowsWith(mainValue);

export class RankFcViewUi extends RankListUi {
  protected readonly type = RankType.fc;
  protected readonly caption = '战力榜';
  protected readonly rows = Numbers;
  protected readonly firstValue = mainValue;

  /** As it is now: the list may be older. */
  protected readonly ownValue = (): number => RoleCtrl.getInstance().getRoleInfo()?.fc ?? 0;
}

/** The chapter, and below it the city. */
const progressOf = ({ desc }: RankItemData): string => desc.replace(/ (?=\S+$)/, '\n');
/**
 * `progressOf` breaks the line at the last space only: `A B C` becomes `A B` above `C`, and text
 * without a space stays whole.
 */
const Progress = rowsWith(progressOf);

export class RankCampaginViewUi extends RankListUi {
  protected readonly type = RankType.campagin;
  protected readonly caption = '征战榜';
  protected readonly rows = Progress;
  protected readonly firstValue = progressOf;
  /**
   * Takes the page's own `desc` with its space, so the player's result stays on one line.
   */
  protected readonly ownValue = ({ desc }: RankData): string => `征战进度：${desc}`;
}

/**
 * For 35 floors a row shows `35`, the first place `已通关:35` and the player's own line `35层`.
 */
abstract class FloorsUi extends RankListUi {
  protected readonly rows = Numbers;
  protected readonly firstValue = ({ val1 }: RankItemData): string => `已通关:${val1.dataNum}`;
  protected readonly ownValue = ({ self_val1 }: RankData): string => `${self_val1.dataNum}层`;
}

export class RankRunningManViewUi extends FloorsUi {
  protected readonly type = RankType.runningMan;
  protected readonly caption = '过关斩将榜';
}

export class RankEndlessTrailViewUi extends FloorsUi {
  protected readonly type = RankType.endlessTrial;
  protected readonly caption = '守卫荆州榜';
}

/**
 * Fixes the rows and the player's own value as bare numbers, and leaves the wording of the first
 * place to the subclasses.
 */
abstract class ScoresUi extends RankListUi {
  protected readonly rows = Numbers;
  protected readonly ownValue = ({ self_val1 }: RankData): number => self_val1.dataNum;
}

export class RankArenaViewUi extends ScoresUi {
  protected readonly type = RankType.arena;
  protected readonly caption = '擂台榜';
  protected readonly firstValue = ({ val1 }: RankItemData): string => `积分：${val1.dataNum}`;
}

export class RankPropitiousViewUi extends ScoresUi {
  protected readonly type = RankType.propitious;
  protected readonly caption = '瑞兽榜';
  protected readonly firstValue = ({ val1 }: RankItemData): string => `积分:${val1.dataNum}`;
}

/**
 * Both arguments are plain numbers, so the compiler won't notice a swap: the score is `val1`, the
 * power `val2`.
 */
const scoreAndPower = (score: number, power: number): string => `积分：${score}\n战力：${power}`;
const Duelists = rowsWith(({ val1, val2 }) => scoreAndPower(val1.dataNum, val2));

/** Everybody is in the list, the first one too. */
export class RankWarlordsUi extends RankListUi {
  protected readonly type = RankType.warlords;
  protected readonly caption = '群雄榜';
  protected readonly rows = Duelists;
  protected override readonly hasStage = false;
  protected readonly firstValue = mainValue;
  protected readonly ownValue = ({ self_val1, self_val2 }: RankData): string => scoreAndPower(self_val1.dataNum, self_val2);
}

/** Places in a race that bring something of their own. */
const RACERS = 200;

/** A race in deeds: every row says what is counted. */
function race(counted: string) {
  // Used for the rows and for the first place: with `征收次数` and 12 both read `征收次数：12`.
  const valueOf = ({ val1 }: RankItemData): string => `${counted}：${val1.dataNum}`;
  const Deeds = rowsWith(valueOf);
  // Each call makes a new class, because its rows are bound to `counted`. The player's own value
  // is still the bare number from `ScoresUi`.
  abstract class RaceUi extends ScoresUi {
    protected override readonly places = RACERS;
    /**
     * Replaces the bare numbers set by `ScoresUi`: initializers of a subclass run after those of
     * its base.
     */
    protected override readonly rows = Deeds;
    protected readonly firstValue = valueOf;
  }
  return RaceUi;
}

export class RankTaxesViewUi extends race('征收次数') {
  protected readonly type = RankType.taxes;
  protected readonly caption = '征收排行榜';
}

export class RankQuickUi extends race('速战次数') {
  protected readonly type = RankType.quick;
  protected readonly caption = '速战排行榜';
}

export class RankTravelUi extends race('游历次数') {
  protected readonly type = RankType.travel;
  protected readonly caption = '游历排行榜';
}

/**
 * Its ranking type is `expedition`, which is the name to search for in messages and requests.
 */
export class RankFireUi extends race('通关积分') {
  protected readonly type = RankType.expedition;
  protected readonly caption = '赤壁挑战排行榜';
}

/**
 * Depth 12 with 40 slabs gives `12层` and, on a second line, `探索度：40`.
 */
const depthAndSlabs = (depth: number, slabs: number): string => `${depth}层\n探索度：${slabs}`;
const Explorers = rowsWith(({ val1, val2 }) => depthAndSlabs(val1.dataNum, val2));

/**
 * Has as many places as a race but extends `RankListUi` directly, since its values are made of two
 * numbers.
 */
export class RankMaoXianUi extends RankListUi {
  protected readonly type = RankType.maoxian;
  protected readonly caption = '皇陵排行榜';
  protected readonly rows = Explorers;
  protected override readonly places = RACERS;
  protected readonly ownValue = ({ self_val1, self_val2 }: RankData): string => depthAndSlabs(self_val1.dataNum, self_val2);
  protected readonly firstValue = ({ val1, val2 }: RankItemData): string => depthAndSlabs(val1.dataNum, val2);
}
