import { expect, it, vi } from 'vitest';
import { contentOf } from '../../../sandbox/world/tables';
import '../../../test/doors';
import { messageWith, receive, useGame } from '../../../test/game';
import { tap, useViews } from '../../../test/views';
import { embattleHelpType } from '../../battle/formation/EmbattleConst';
import { RoleInfo } from '../../common/global/RoleInfo';
import { RedCtrl } from '../../core/RedCtrl';
import { ViewConst } from '../../core/views/ViewConst';
import { funcGroup } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { EFuncType, NCityConst } from '../../player/main/NCityConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { dailyDungeonType } from '../dungeons/DailyDungeonConst';
import { DailyDungeonCtrl } from '../dungeons/DailyDungeonCtrl';
import { statusType } from '../trial/EndlessTrialConst';
import { EndlessTrialCtrl } from '../trial/EndlessTrialCtrl';
import { trialMessages } from '../trial/trialMessages';
import { ExperienceConst, IExperienceType } from './ExperienceConst';
import { ExperienceCtrl } from './ExperienceCtrl';
import { RelicsAdvCtrl } from './RelicsAdvCtrl';
import { RelicsAdvUi } from './RelicsAdvUi';

const { runningMan, fairyland } = dailyDungeonType;
const FLOOR = 1_010_001;
const trials = ExperienceCtrl.getInstance();
const dungeons = DailyDungeonCtrl.getInstance();
const log = useGame(
  Object.fromEntries(['lilian_data', 'relics_adv_data', 'dungeon_data', 'fairyland_data'].map((name) => [name, contentOf(name)])),
  dungeons,
  EndlessTrialCtrl.getInstance(),
);
const views = useViews();
const role = (lev: number) => (RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev, fc: 0 }));
const told = (type: dailyDungeonType, enter_count: number) =>
  receive(11004, {
    type,
    dungeon_list: [{ dungeon_id: 1_071_001 }],
    his_list: [],
    enter_count,
    buy_count: 0,
    total_buy_count: 0,
  });

it('a mode whose fight is still watched leads back to it', () => {
  const chosen = vi.spyOn(MainCtrl.getInstance(), 'selectMainFunc').mockImplementation(() => {});
  const choose = (type: IExperienceType) => trials.clickItem(trials.getLiLianDataList().find((mode) => mode.type === type)!);
  role(10);
  choose(IExperienceType.ggzj);
  expect([log.tips, log.opened]).toEqual([['角色16级开启'], []]);
  role(20);
  choose(IExperienceType.ggzj);
  dungeons.send11001(FLOOR);
  receive(11001, { res: 1, msg: '' });
  choose(IExperienceType.ggzj);
  expect([chosen.mock.calls, log.opened]).toEqual([
    [[funcGroup.city], [funcGroup.fight], [funcGroup.fight]],
    [ViewConst.runningManUi],
  ]);
});

it('what lies behind the relics opens at its level', () => {
  role(74);
  const hub = views.show(RelicsAdvUi, ViewConst.relicsAdvUi);
  RelicsAdvCtrl.getInstance().exeAfterRelicsAdvUi();
  for (const level of [74, 75]) {
    RoleCtrl.getInstance().SetRoleAttribute('lev', level);
    hub.stage!.validateNow();
    tap(hub.itemList.getRenderer(1)!.getChildByName('itemGroup')!);
  }
  expect([log.tips, log.opened]).toEqual([['角色75级开启'], [ViewConst.fairyLandMainUi]]);
});

const isRed = (name: string) => RedCtrl.getInstance().getRedDotIsShow(name);

it('the red dots of the modes reach the bottom bar and the town', () => {
  const seen = () =>
    [ExperienceConst.EXPERIENCE_SYSTEM_RED_MAIN, NCityConst.CITY_SYSTEM_RED_FUNC_BTN_ + EFuncType.adventure].map(isRed);
  role(96);
  const dots = [0, 2].map((entered) => {
    for (const kind of [runningMan, fairyland]) told(kind, entered);
    return seen();
  });
  expect(dots).toEqual([
    [true, true],
    [false, false],
  ]);
});

it('a mode that a level opens has its red dot at once', () => {
  role(15);
  told(runningMan, 0);
  receive(11030, { ...messageWith(trialMessages.recv[11030], { sign: 1, status: statusType.prepare }) });
  for (const type of [embattleHelpType.emdless, embattleHelpType.expedition]) {
    receive(14020, { type, select_list: [], friend_list: [], public_list: [] });
  }
  const { ggzj, swjz, hscb } = IExperienceType;
  const dots = [15, 16, 25, 30].map((level) => {
    RoleCtrl.getInstance().SetRoleAttribute('lev', level);
    return [ggzj, swjz, hscb].map((mode) => isRed(ExperienceConst.EXPERIENCE_SYSTEM_RED_ITEM_ + mode));
  });
  expect(dots).toEqual([
    [false, false, false],
    [true, false, false],
    [true, true, false],
    [true, true, true],
  ]);
});

it('a mode keeps its red dot when the screen grows', () => {
  role(96);
  told(fairyland, 0);
  const hub = views.show(RelicsAdvUi, ViewConst.relicsAdvUi);
  RelicsAdvCtrl.getInstance().exeAfterRelicsAdvUi();
  const dots = () => {
    hub.stage!.validateNow();
    return hub.itemList.renderers.map(
      (row) => row.getChildByName('itemGroup')!.getChildByName('signGroup')!.getChildByName('redImg')!.visible,
    );
  };
  const before = dots();
  hub.resize(720, 1560);
  expect([before.includes(true), dots()]).toEqual([true, before]);
});
