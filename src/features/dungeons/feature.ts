import { ERoundFightType } from '../../battle/FightConst';
import { embattleSecType, embattleType } from '../../battle/formation/EmbattleConst';
import { ViewConst } from '../../core/views/ViewConst';
import type { GameFeature } from '../../player/main/doors';
import { dailyDungeonPage } from './DailyDungeonConst';
import { DailyDungeonCtrl } from './DailyDungeonCtrl';
import { dungeonMessages } from './dungeonMessages';

const ctrl = () => DailyDungeonCtrl.getInstance();
const page = (one: dailyDungeonPage) => () => ctrl().openDailyDungeon(one);
/** The same for each of the four areas, which have numbers of their own everywhere. */
const areas = <Door>(first: number, door: Door) => Object.fromEntries([0, 1, 2, 3].map((i) => [first + i, door]));

export const feature: GameFeature = {
  controllers: { DailyDungeonCtrl },
  messages: [dungeonMessages],
  afterOpen: {
    [ViewConst.dailyDungeonSysUi]: () => ctrl().dungeons.exeAfterDailyDungeon(),
    [ViewConst.fairyLandMainUi]: () => ctrl().areas.exeAfterFairyLandMainUi(),
    [ViewConst.fairyLandSelectUi]: () => ctrl().areas.exeAfterFairyLandSelectUi(),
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
