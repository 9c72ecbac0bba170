/*
 * Checks the town from the server's messages to what the player sees: its icons, buildings, red
 * dots and the gift window. Tests feed messages through `receive`, open real screens with `views`,
 * move the clock with `pass` and read tips, sent messages and closed windows from `log`. The
 * controllers are singletons that all tests share. Nearly everything depends on the player's
 * level, so most tests begin with `enterAt` and go on with `reach`.
 */
import type { CtrlClass } from '../../../core/CtrlBase';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import '../../../../test/doors';
import { heard, messageWith, receive, useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { tap, useViews } from '../../../../test/views';
import { systemTable } from '../../../../sandbox/world/townIcons';
import { type ClientTables, setClientTables } from '../../../core/clientTables';
import { RedCtrl } from '../../../core/RedCtrl';
import { ViewConst } from '../../../core/views/ViewConst';
import type { Label } from '../../../engine/ui/Label';
import { NetMgr } from '../../../net/NetMgr';
import { ENoticeType } from '../../../platform/LoginConst';
import { LoginCtrl } from '../../../platform/LoginCtrl';
import { PlatformMgr } from '../../../platform/PlatformMgr';
import { AttrNameConst } from '../../../common/global/AttrNameConst';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { roleMessages } from '../../../player/role/roleMessages';
import { funcGroup, MainConst } from '../../../player/main/MainConst';
import { BottomBar } from '../BottomBar';
import { SurveyCtrl } from '../survey/SurveyCtrl';
import { CityCtrl } from './CityCtrl';
import { CityMainUi } from './CityMainUi';
import { iconPlaces } from './iconPlaces';
import { EActivityId, EActType, EFuncType, EWQSAwardState, NCityConst } from '../../../player/main/NCityConst';
import { doors } from '../../../player/main/doors';
import type { TownBuilding } from './TownBuilding';
import { WQSAwardUi } from './WQSAwardUi';

const city = CityCtrl.getInstance();
const OTHERS: CtrlClass[] = [RoleCtrl, SurveyCtrl, RedCtrl];
const others = OTHERS.map((type) => type.getInstance());
/** An icon that is new in the town changes nothing here. */
const icons = Object.values(systemTable().system_icon).filter(({ id }) => id <= EActivityId.jingShop);
const log = useGame({ system_data: { system_icon: icons } }, city, ...others);
const views = useViews();
const pass = useTime();

/**
 * `enterAt` tells the whole role, as at a login; `reach` below tells a change of the level alone.
 * Tests need both, because icons and dots that wait for a level must appear on either way.
 */
const enterAt = (lev: number) => receive(12011, messageWith(roleMessages.recv[12011], { lev }));
const reach = (val: number) => receive(12001, { attrs: [{ key: AttrNameConst.Player_Level, val }] });
/**
 * The ids of the icons in the controller's list that are really shown, in the order of the list.
 * Icons that wait for their level are left out.
 */
const shown = () =>
  city
    .getActivityBtnList()
    .map(({ id }) => id)
    .filter((id) => city.isHasShow(id));
const isRed = (name: string) => RedCtrl.getInstance().getRedDotIsShow(name);

describe('icons of timed activities', () => {
  it('that are always there come with their level', () => {
    const { rechargeGroup, welfareGroup } = EActivityId;
    // Level 5 has neither icon, level 6 brings the first and level 7 adds the second, without any
    // call of `addAcivityBtn`.
    const byLevel = [5, 6, 7].map((level) => {
      enterAt(level);
      return shown();
    });
    expect(byLevel).toEqual([[], [rechargeGroup], [rechargeGroup, welfareGroup]]);
  });

  it('wait for their level with everything that was said of them', () => {
    enterAt(5);
    city.addAcivityBtn(EActivityId.firstCharge);
    city.setAcivityBtnTime(EActivityId.firstCharge, 900);
    city.setAcivityBtnRed(EActivityId.firstCharge, true);
    // Listening begins only after the icon, its time and its dot have been set, so the one event
    // expected below comes from the new level. It must carry both icons, the second with the time
    // 900 that was set at level 5.
    const events = heard(city, NCityConst.SHOW_ACTIVITY_BTN_EVT);
    expect([shown(), isRed(NCityConst.CITY_SYSTEM_RED_MAIN)]).toEqual([[], false]);
    reach(6);
    expect(events).toHaveLength(1);
    expect(events[0][1]).toMatchObject([{ id: 1 }, { id: 10, timeData: { time: 900 } }]);
    expect(isRed(NCityConst.CITY_SYSTEM_RED_MAIN)).toBe(true);
  });

  it('wait for the player, too, whom the server may tell last', () => {
    // The icon is added before any level is known. It must be kept until the role arrives, and
    // then stand behind the icon that level 6 brings by itself.
    city.addAcivityBtn(EActivityId.firstCharge);
    enterAt(6);
    expect(shown()).toEqual([1, EActivityId.firstCharge]);
  });

  it('are forgotten with their dots when they are taken away, shown or waiting', () => {
    enterAt(20);
    // The dot of the town's tab in the bottom bar, at the top of the chain: a red icon must reach
    // it, and taking the icon away must clear it.
    const bar = MainConst.FUNC_RED_ + funcGroup.city;
    city.addAcivityBtn(EActivityId.sevenDays);
    city.setAcivityBtnRed(EActivityId.sevenDays, true);
    city.addAcivityBtn(EActivityId.noobActivities);
    city.delAcivityBtn(EActivityId.noobActivities);
    const wasRed = isRed(bar);
    city.delAcivityBtn(EActivityId.sevenDays);
    // A new level looks through the waiting icons again, and must not bring back the one that was
    // taken away. Adding `sevenDays` once more below shows the icon but not its old dot.
    reach(21);
    expect([shown(), wasRed, isRed(bar)]).toEqual([[1, 2, 3, 8], true, false]);
    city.addAcivityBtn(EActivityId.sevenDays);
    expect([shown(), isRed(bar)]).toEqual([[1, 2, 3, 4, 8], false]);
  });

  it('start anew for the next player', () => {
    enterAt(10);
    city.setActivyBtnDesc(EActivityId.rechargeGroup, '第3天');
    // The description was kept as `timeData` of the icon; after clearing, the same level must give
    // a list in which no icon has any.
    city.clearCtrlState();
    enterAt(10);
    expect(city.getActivityBtnList().filter(({ timeData }) => timeData)).toEqual([]);
  });

  it.each([
    ['a line for each type', [1, 1, 1, 2, 4], ['675,71', '581,71', '487,71', '675,171', '675,271']],
    ['the first line kept free', [2], ['675,171']],
    [
      'an eighth of the first type below',
      [1, 1, 1, 1, 1, 1, 1, 1, 2, 2],
      ['675,71', '581,71', '487,71', '393,71', '299,71', '205,71', '111,71', '675,171', '675,271', '581,271'],
    ],
  ])('stand in lines: %s', (_, types, places) => {
    expect(iconPlaces(types).map(({ x, y }) => `${x},${y}`)).toEqual(places);
  });

  it('never cover each other, however many there are', () => {
    // Seventeen icons of the first type fill lines of 7, 7 and 3; types 2 and 3 must come below
    // all three lines. A set drops equal places, so its size shows whether two icons met.
    const types = [...Array<number>(17).fill(1), 2, 3];
    expect(new Set(iconPlaces(types).map(({ x, y }) => `${x},${y}`)).size).toBe(types.length);
  });
});

describe('the town', () => {
  let isGuiding = false;
  beforeEach(() => {
    isGuiding = false;
    // The function reads the variable anew at each call, so a test can begin a guide after the
    // tables are set. The server's time of 1000 seconds is what the countdowns below are reckoned
    // from.
    setClientTables({ isGuiding: () => isGuiding } as ClientTables);
    NetMgr.getInstance().setTime(1000);
  });
  const open = () => views.show(CityMainUi, ViewConst.cityMainUi);
  const func = (town: CityMainUi, type: EFuncType) => town.cityGroup.getChildByName(`func${type}`)!;

  // The arena opens at level 8. At 7 a tap only gives the tip and the lock is seen; at 8 the door
  // is called once and the lock is gone. Without a door the building answers that it isn't open
  // yet, whatever the level.
  it('opens buildings from their level on, and says so before', () => {
    enterAt(7);
    const town = open();
    const opened = vi.fn();
    doors.funcs[EFuncType.arena] = opened;
    tap(func(town, EFuncType.arena));
    expect([log.tips, func(town, EFuncType.arena).getChildByName('lock')!.visible]).toEqual([['8级解锁'], true]);
    reach(8);
    tap(func(town, EFuncType.arena));
    expect([opened.mock.calls.length, func(town, EFuncType.arena).getChildByName('lock')!.visible]).toEqual([1, false]);
    delete doors.funcs[EFuncType.arena];
    tap(func(town, EFuncType.arena));
    expect(log.tips).toEqual(['8级解锁', '暂未开放']);
  });

  // The dot is set at level 4, one level before the button is there. It must not make the town red
  // until the player can find its cause, and must not be lost either.
  it('is red for a side button once the player finds it there', () => {
    enterAt(4);
    city.setActBtnRed(EActType.email, true);
    const before = isRed(NCityConst.CITY_SYSTEM_RED_MAIN);
    reach(5);
    expect([before, isRed(NCityConst.CITY_SYSTEM_RED_MAIN)]).toEqual([false, true]);
  });

  it('shows dots that were set while it was closed, and changes at once', () => {
    enterAt(99);
    // Both dots are set before the screen exists, so it has to read them when it is built; later
    // changes reach it while it is open. The three dots looked at are on the building, on the side
    // button and on the bottom bar.
    city.setFuncBtnRed(EFuncType.shop, true);
    city.setActBtnRed(EActType.email, true);
    const town = open();
    const bar = town.addChild(new BottomBar());
    const red = [
      town.cityGroup.getChildByName('red3'),
      town.actGroup.getChildByName('act2')!.getChildByName('red'),
      bar.getChildByName('funcRed1'),
    ];
    const dots = () => red.map((dot) => dot!.visible);
    expect(dots()).toEqual([true, true, true]);
    city.setFuncBtnRed(EFuncType.shop, false);
    city.setActBtnRed(EActType.email, false);
    // The cleared dots are looked at after one frame of 16 ms.
    pass(16);
    expect(dots()).toEqual([false, false, false]);
  });

  it('shows its icons at once when the questions of the login have been answered, or the server is too slow', () => {
    // As long as this is true, the server still owes answers to the login's questions.
    const isOwed = vi.spyOn(NetMgr.getInstance(), 'isOwed', 'get').mockReturnValue(true);
    enterAt(20);
    const { upGroup } = open();
    const seen = [upGroup.visible];
    const see = (happens: () => void) => {
      happens();
      seen.push(upGroup.visible);
    };
    // Gathering hides the icons, and an added icon doesn't bring them back. They return when
    // nothing is owed any more. In the second round the answers never come: after 14 steps of 200
    // ms, 2800 in all, the icons are still hidden, and at 3200 they are shown, so the limit lies
    // between the two.
    see(() => city.gatherIcons());
    see(() => city.addAcivityBtn(EActivityId.firstCharge));
    see(() => pass(200));
    isOwed.mockReturnValue(false);
    see(() => pass(200));
    isOwed.mockReturnValue(true);
    see(() => city.gatherIcons());
    see(() => pass(...Array<number>(14).fill(200)));
    see(() => pass(200, 200));
    expect(seen).toEqual([true, false, false, false, true, false, false, true]);
    expect(log.sent.filter(([id]) => id === 10010)).toEqual([]);
  });

  it('counts down under its icons', () => {
    enterAt(20);
    const town = open();
    const caption = (name: string) => {
      const { visible, text } = town.upGroup.getChildByName(name)!.getChildByName('timeTxt') as Label;
      return visible && text;
    };
    // The times are ends on the server's clock, which stands at 1000. 3725 seconds are 1 hour, 2
    // minutes and 5 seconds; 90 061 are a day, an hour, a minute and a second, of which only days
    // and hours are written. The third argument chooses the words around the time.
    city.setAcivityBtnTime(EActivityId.rechargeGroup, 1000 + 3725);
    city.setAcivityBtnTime(EActivityId.welfareGroup, 1000 + 90_061, 'guildWarbdjd');
    city.setAcivityBtnTime(EActivityId.luckyRoulette, 1002, 'warlords');
    const captions = () => ['rechargeGroup', 'welfareGroup', 'luckyRoulette'].map(caption);
    expect(captions()).toEqual(['01:02:05', '编队阶段\n1天1小时', '00:00:02后开启']);
    // Two seconds later the first caption has moved on by two, the second still has its day and
    // hour, and the third has run out and is hidden. A description then takes the place of the
    // countdown, and the next second must not overwrite it.
    pass(1000, 1000);
    expect(captions()).toEqual(['01:02:03', '编队阶段\n1天1小时', false]);
    city.setActivyBtnDesc(EActivityId.rechargeGroup, '进行中');
    pass(1000);
    expect(caption('rechargeGroup')).toBe('进行中');
  });

  it('opens again where it was left, and at its beginning for guides', () => {
    enterAt(20);
    const scrolled = () => {
      const town = open();
      // The layout is brought up to date before the position is read.
      town.validateNow();
      return town.funcScroll.scrollH;
    };
    open().funcScroll.scrollH = 300;
    expect(scrolled()).toBe(300);
    isGuiding = true;
    expect(scrolled()).toBe(0);
  });

  it('draws no land and no houses far outside the window', () => {
    enterAt(20);
    const town = open();
    // Strips are 240 wide and stay drawn up to 40 beyond the window. At 960 the third strip ends
    // at 720, before 920, and is hidden; the fourth ends at 960 and stays. The two houses lie at
    // opposite ends, so they change places.
    const drawn = (scrollH: number) => {
      town.funcScroll.scrollH = scrollH;
      town.validateNow();
      const house = (type: EFuncType) => (func(town, type) as TownBuilding).picture.visible;
      return [town.cityGroup.land.children.map(({ visible }) => visible), house(EFuncType.recruit), house(EFuncType.crossFight)];
    };
    expect(drawn(0)).toEqual([[true, true, true, true, false, false, false], true, false]);
    expect(drawn(960)).toEqual([[false, false, false, true, true, true, true], false, true]);
  });

  it('has icons for a questionnaire and for notices', () => {
    const login = LoginCtrl.getInstance();
    // The check answers at once from the notice's text, which is mocked below, so the icon is
    // there or not without a server.
    vi.spyOn(login, 'checkNeedShowNotice').mockImplementation(() =>
      city.setNoticeIconVisible(Boolean(login.getNoticeContent(ENoticeType.version))),
    );
    vi.spyOn(login, 'getNoticeContent').mockReturnValue('欢迎');
    enterAt(5);
    const town = open();
    const icons = () => [town.surveyGroup.visible, town.noticeGroup.visible && town.noticeGroup.x];
    expect(icons()).toEqual([false, false]);
    receive(11141, { open: 1, start_time: 0, end_time: 0, status: 1 });
    reach(6);
    // The questionnaire is there with status 1 and goes with status 2. The notice stays, but its x
    // falls from 342 to 248, which is one icon's distance of 94.
    expect(icons()).toEqual([true, 342]);
    receive(11141, { open: 1, start_time: 0, end_time: 0, status: 2 });
    reach(80);
    expect(icons()).toEqual([false, 248]);
  });
});

describe('the gift for players from the app store', () => {
  beforeEach(() => {
    // The channel has to be set before the player enters, because entering is what makes the
    // controller ask for the state.
    vi.spyOn(PlatformMgr.getInstance(), 'isWQSChannel', 'get').mockReturnValue(true);
    enterAt(10);
  });
  const answer = (status: EWQSAwardState, res = 1) => receive(31005, { res, msg: '奖励已经领取', status });

  it('asks for its state, and tells of refusals and changes', () => {
    const events = heard(city, NCityConst.UPDATE_WQS_AWARD_STATE_EVT);
    answer(EWQSAwardState.notLink);
    // A refusal, `res` 0, gives its message as a tip and sends no event, so only the first answer
    // is counted. Entering has sent the one question of type 1; message 12031 makes the controller
    // ask a second time.
    answer(EWQSAwardState.notLink, 0);
    expect([log.sent, events.length, log.tips]).toEqual([[[31005, { type: 1 }]], 1, ['奖励已经领取']]);
    receive(12031, {});
    expect(log.sent).toHaveLength(2);
  });

  it('leads to the store first, then to the gift', () => {
    const store = vi.spyOn(PlatformMgr.getInstance(), 'openWQSUrl').mockImplementation(() => {});
    answer(EWQSAwardState.notLink);
    // Drops the question sent on entering, so that the list below holds only what the button
    // sends.
    log.sent.length = 0;
    const { okBtn } = views.show(WQSAwardUi, ViewConst.wqsAwardUi);
    const seen = [okBtn.label];
    tap(okBtn);
    answer(EWQSAwardState.canGain);
    // This tap falls into the second during which the button still speaks of the store, and sends
    // nothing. After 1000 ms the caption changes, and the two quick taps that follow send a single
    // request of type 3.
    tap(okBtn);
    seen.push(okBtn.label);
    pass(1000);
    seen.push(okBtn.label);
    for (let i = 0; i < 2; i++) tap(okBtn);
    answer(EWQSAwardState.hasGain);
    seen.push(okBtn.label);
    expect(seen).toEqual(['前往启动领取', '前往启动领取', '立刻领取', '明日再来']);
    expect(log.sent.map(([, data]) => data)).toEqual([{ type: 2 }, { type: 3 }]);
    expect([store.mock.calls.length, okBtn.enabled]).toEqual([1, false]);
  });

  it('closes its window while the state is unknown', () => {
    // No answer has come since the player entered, so there is no caption for the button and the
    // window closes as soon as it is built.
    views.show(WQSAwardUi, ViewConst.wqsAwardUi);
    expect(log.closed).toEqual([ViewConst.wqsAwardUi]);
  });
});
