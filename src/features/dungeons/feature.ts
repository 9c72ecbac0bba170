import { ERoundFightType } from '../../battle/FightConst';
import { embattleSecType, embattleType } from '../../battle/formation/EmbattleConst';
import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { ExperienceConst, IExperienceType } from '../hubs/ExperienceConst';
import { IFightType, RelicsAdvConst } from '../hubs/RelicsAdvConst';
import { DailyDungeonConst, dailyDungeonPage, dailyDungeonType } from './DailyDungeonConst';
import { DailyDungeonCtrl } from './DailyDungeonCtrl';
import { dungeonMessages } from './dungeonMessages';

const ctrl = () => DailyDungeonCtrl.getInstance();
const page = (one: dailyDungeonPage) => () => ctrl().openDailyDungeon(one);
/** The same for each of the four areas, which have numbers of their own everywhere. */
const areas = <Door>(first: number, door: Door) => Object.fromEntries([0, 1, 2, 3].map((i) => [first + i, door]));

const { coin, exp, fuwen, hero, shenqi, runningMan, fairyland } = dailyDungeonType;
const {
  DAILY_DUNGEON_SYSTEM_RED_MAIN: daily,
  DAILY_DUNGEON_SYSTEM_RED_TYPE_: free,
  DAILY_DUNGEON_RED_AWARD_: award,
} = DailyDungeonConst;
const { EXPERIENCE_SYSTEM_RED_ITEM_: trial } = ExperienceConst;
/** A free try and an award that waits. */
const dots = (kind: dailyDungeonType, above: string) => ({ [free + kind]: above, [award + kind]: above });

export const feature: GameFeature = {
  controllers: { DailyDungeonCtrl },
  messages: [dungeonMessages],
  afterOpen: {
    [ViewConst.dailyDungeonSysUi]: () => ctrl().dungeons.exeAfterDailyDungeon(),
    [ViewConst.fairyLandMainUi]: () => ctrl().areas.exeAfterFairyLandMainUi(),
    [ViewConst.fairyLandSelectUi]: () => ctrl().areas.exeAfterFairyLandSelectUi(),
  },
  redDots: {
    ...Object.assign({}, ...[coin, exp, fuwen, hero, shenqi].map((kind) => dots(kind, daily))),
    [daily]: trial + IExperienceType.daily,
    ...dots(runningMan, trial + IExperienceType.ggzj),
    [free + fairyland]: RelicsAdvConst.RELICSADV_RED_ITEM_ + IFightType.penglai,
  },
  doors: {
    ways: {
      17: page(dailyDungeonPage.coin),
      18: page(dailyDungeonPage.exp),
      19: page(dailyDungeonPage.hero),
      24: () => ctrl().openRunningManUiWithOut(),
      29: page(dailyDungeonPage.shenqi),
      30: page(dailyDungeonPage.fuwen),
      52: () => ctrl().openFairyLandMainUi(),
    },
    teams: areas(embattleType.fairyland_wei, { demand: () => ctrl().areas.demand }),
    savedTeams: {
      [embattleSecType.runningMan]: () => ctrl().tower.intoRunningManFight(),
      ...areas(embattleSecType.fairyland_wei, () => ctrl().areas.intoFairylandFight()),
    },
    fightEnds: {
      [ERoundFightType.dungeon]: () => ctrl().endFight(),
      ...areas(ERoundFightType.fairyland_wei, () => ctrl().areas.endFight()),
    },
  },
};
