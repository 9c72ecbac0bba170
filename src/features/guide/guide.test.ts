import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { guideTable } from '../../../sandbox/world/guides';
import { expTable } from '../../../sandbox/world/roleLevels';
import { heard, messageWith, receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap } from '../../../test/views';
import { EntityMgr } from '../../battle/EntityMgr';
import { feature as battle } from '../../battle/feature';
import { ERoundFightType, FightConst } from '../../battle/FightConst';
import { FightCtrl } from '../../battle/FightCtrl';
import { fightMessages } from '../../battle/fightMessages';
import { type ClientTables, setClientTables } from '../../core/clientTables';
import { GameConfig } from '../../core/GameConfig';
import { GameWorld } from '../../core/GameWorld';
import { StateMgr } from '../../core/state/StateMgr';
import type { GuideStep } from '../../core/views/GuideStep';
import { ETurn } from '../../core/views/Turns';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { ViewNode } from '../../core/views/ViewNode';
import { ViewUiBase } from '../../core/views/ViewUiBase';
import type { Node } from '../../engine/display/Node';
import { Stage } from '../../engine/display/Stage';
import { Group } from '../../engine/ui/Group';
import { NetMgr } from '../../net/NetMgr';
import { MainCtrl } from '../../player/main/MainCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { roleMessages } from '../../player/role/roleMessages';
import { GuideConst } from './GuideConst';
import { GuideCtrl } from './GuideCtrl';
import { feature } from './feature';
import { windows } from './windows';
import type { GuideRoleLevUpUi } from './GuideRoleLevUpUi';
import type { GuideStoryUi } from './GuideStoryUi';
import type { GuideUi } from './GuideUi';
import { guideMessages } from './guideMessages';

void guideMessages;

const step = (key: number, id: number, values: Partial<GuideStep>) => ({
  ...guideTable()['2'][1],
  story_id: '' as const,
  story_win: '' as const,
  voice: '',
  uiName: 'room',
  targetPath: 'first',
  txt: '',
  save: '' as const,
  pause: '' as const,
  ...values,
  key,
  id,
});

/** A guide of two taps, one that waits for a reward, one that begins with a story, one that waits for a fight. */
const steps = [
  step(1, 1, { skip: 1 }),
  step(2, 1, { targetPath: 'second', save: 1 }),
  step(3, 100030, { pause: 1 }),
  step(4, 100030, { targetPath: 'second' }),
  step(5, 3, { story_id: 7 }),
  step(6, 3, {}),
  step(7, 100120, { pause: 1 }),
  step(8, 8, { uiName: ViewConst.recruitEffectUi, targetPath: 'guideClose' }),
];
const line = (id: number) => ({ id, story_id: 7, txt_id: id, name_img: '', role_img: '', start_txt: `${id}`, end_txt: `${id}` });
const tables = {
  guide_data: { 1: {}, 2: Object.fromEntries(steps.map((row) => [row.key, row])), 3: { 1: line(2), 2: line(1) } },
  exp_data: expTable(),
};

/** What the guides lead through. */
class Room extends ViewUiBase {
  readonly first = this.part('first', 100, 100);
  readonly second = this.part('second', 100, 600);

  private part(name: string, x: number, y: number): Group {
    const part = Object.assign(new Group(), { name, touchEnabled: true });
    part.setSize(200, 100);
    part.moveTo(x, y);
    return this.addChild(part);
  }
}

class Reward extends ViewUiBase {
  readonly guideClose = this.addChild(Object.assign(new Group(), { name: 'guideClose', touchEnabled: true }));

  constructor() {
    super();
    this.guideClose.setSize(212, 40);
  }
}

/** Comes up over everything. */
class Question extends ViewUiBase {
  override readonly waitsForAnswer = true;

  constructor() {
    super();
    this.isMainDown = false;
  }
}

class Result extends Question {
  override readonly holdsUp = ETurn.reward;
}

class Rewards extends Question {
  override readonly holdsUp = ETurn.guide;
}

const guide = GuideCtrl.getInstance();
const stage = new Stage();
const pass = useTime();
const log = useGame(tables, guide, RoleCtrl.getInstance(), FightCtrl.getInstance());
const views = ViewMgr.getInstance();

beforeAll(() => {
  setClientTables({
    views: new Map(
      Object.entries({
        ...feature.views,
        ...windows,
        room: Room,
        [ViewConst.aletNormalUi]: Question,
        [ViewConst.heroPreviewUi]: Question,
        [ViewConst.recruitEffectUi]: Reward,
        [ViewConst.fightSuccessUi]: Result,
        [ViewConst.fightFailUi]: Result,
        [ViewConst.backpackGetAwardTipsUi]: Rewards,
      }),
    ),
    afterOpen: {},
    afterClose: { ...battle.afterClose, ...feature.afterClose },
    releaseDelays: {},
    tips: {},
    isGuiding: () => guide.isGuideIng,
  } as unknown as ClientTables);
  Object.assign(GameWorld, { winWidth: 720, winHeight: 1280 });
  stage.addChild(new ViewNode()).initView();
});
beforeEach(() => {
  for (const method of ['showView', 'showUpView', 'closeView'] as const) vi.mocked(views[method]).mockRestore();
  vi.spyOn(GameConfig.getInstance(), 'getDynamicValue').mockReturnValue(1 as never);
  vi.spyOn(MainCtrl.getInstance(), 'selectMainFunc').mockImplementation(() => {});
  return () => {
    guide.clearCtrlState();
    views.closeAllView();
  };
});

const room = () => (views.getViewByName('room') ?? views.showView('room')) as Room;
const pointer = () => views.openViews.get(ViewConst.guideUi) as GuideUi | undefined;
const isPointing = () => pointer() !== undefined;
const sent = () => log.sent.splice(0).map(([id, data]) => [id, (data as { id?: number }).id]);
const press = (part: Node) => {
  tap(part);
  pass(16);
};

describe('a guide', () => {
  it('goes from tap to tap, and tells when it counts as done', () => {
    const { first, second } = room();
    receive(11201, { id: 1 });
    pass(16);
    const { x, y } = pointer()!.maskImg;
    expect([guide.curGuideId, x, y]).toEqual([1, 200, 150]);
    press(second);
    expect(guide.currentStep).toBe(0);
    press(first);
    expect([guide.currentStep, sent()]).toEqual([1, []]);
    press(second);
    expect([guide.isGuideIng, isPointing(), sent()]).toEqual([false, false, [[11202, 1]]]);
  });

  it('that was skipped leaves no gap for the next city’s income before the server has named the next one', () => {
    room();
    receive(11201, { id: 1 });
    pass(16);
    const isAsked = vi.spyOn(NetMgr.getInstance(), 'isAsked').mockImplementation((id) => log.sent.some(([one]) => one === id));
    guide.skipGuide(1);
    expect([guide.isGuideIng, views.turns.isFree(ETurn.income)]).toEqual([false, false]);
    isAsked.mockRestore();
    expect([views.turns.isFree(ETurn.income), sent()]).toEqual([true, [[11202, 1]]]);
  });

  it('finds its control again when a window comes late, closes, or lies below a question', () => {
    receive(11201, { id: 1 });
    pass(16);
    expect(isPointing()).toBe(false);
    room();
    pass(16);
    expect(isPointing()).toBe(true);
    views.showView(ViewConst.aletNormalUi);
    pass(...Array<number>(80).fill(200));
    expect([isPointing(), guide.isGuideIng]).toEqual([false, true]);
    views.closeView(ViewConst.aletNormalUi);
    views.closeView('room');
    pass(16);
    const { first } = room();
    pass(16);
    press(first);
    expect(guide.currentStep).toBe(1);
  });

  it('is given up when its control does not come, and the next one begins', () => {
    receive(11201, { id: 1 });
    receive(11201, { id: 100030 });
    pass(...Array<number>(49).fill(200));
    expect(guide.curGuideId).toBe(1);
    pass(200, 200);
    expect([guide.curGuideId, sent()]).toEqual([100030, [[11202, 1]]]);
  });

  it('waits while a new hero is looked at, whose window shows its buttons later', () => {
    const { first } = room();
    first.visible = false;
    views.showView(ViewConst.heroPreviewUi);
    receive(11201, { id: 1 });
    pass(...Array<number>(80).fill(200));
    views.closeView(ViewConst.heroPreviewUi);
    first.visible = true;
    pass(16);
    expect(isPointing()).toBe(true);
  });

  it('goes on where the player has done before what it points at', () => {
    vi.spyOn(room(), 'isGuideStepDone').mockImplementation(({ targetPath }) => targetPath === 'first');
    receive(11201, { id: 1 });
    pass(16);
    expect([guide.currentStep, isPointing()]).toEqual([1, true]);
  });

  it('goes on with a tap anywhere where that closes the window', () => {
    views.showView(ViewConst.recruitEffectUi);
    receive(11201, { id: 8 });
    pass(16);
    press(pointer()!.veil);
    expect(guide.isGuideIng).toBe(false);
  });

  it('waits for a reward after a tap', () => {
    const { first } = room();
    receive(11201, { id: 100030 });
    press(first);
    expect([guide.paused, isPointing()]).toEqual([true, false]);
    pass(...Array<number>(10).fill(200));
    press(first);
    guide.guideGetAwardUiHandler();
    guide.guideGetAwardUiHandler();
    expect([guide.paused, guide.currentStep]).toEqual([false, 1]);
  });

  it('goes on when nothing comes of a tap', () => {
    const { first } = room();
    receive(11201, { id: 100030 });
    press(first);
    pass(...Array<number>(15).fill(200));
    expect([guide.paused, guide.currentStep, isPointing()]).toEqual([false, 1, true]);
    guide.skipGuide(100030);
    expect([guide.isGuideIng, sent()]).toEqual([false, []]);
  });

  it.each([
    ['a defeat has been seen', ViewConst.fightFailUi, 2, () => FightCtrl.getInstance().closeFightResultView()],
    ['something else closes a victory', ViewConst.fightSuccessUi, 1, () => views.closeView(ViewConst.fightSuccessUi)],
  ])('goes on when %s, and not before', async (_, window, result, close) => {
    const isFighting = vi.spyOn(EntityMgr.getInstance(), 'getIsFighting').mockReturnValue(false);
    vi.spyOn(EntityMgr.getInstance(), 'enterRoundFight').mockImplementation(() => {});
    const { first } = room();
    receive(11201, { id: 100120 });
    press(first);
    const schema = fightMessages.recv[14002];
    const role_list = [messageWith(schema.role_list[0], {})];
    receive(14002, messageWith(schema, { type: ERoundFightType.hangup, result, role_list }));
    isFighting.mockReturnValue(true);
    receive(12075, { old_lev: 1, new_lev: 2 });
    pass(...Array<number>(30).fill(200));
    isFighting.mockReturnValue(false);
    views.showView(window);
    pass(...Array<number>(30).fill(200));
    expect(guide.paused).toBe(true);
    close();
    await Promise.resolve();
    pass(16);
    expect(views.viewIsVisible(ViewConst.guideRoleLevUi)).toBe(true);
    views.closeView(ViewConst.guideRoleLevUi);
    await Promise.resolve();
    pass(16);
    expect(guide.isGuideIng).toBe(false);
  });

  it('goes on when a fight is seen again whose second showing has no result', () => {
    vi.spyOn(EntityMgr.getInstance(), 'enterRoundFight').mockImplementation(() => {});
    const left = heard(FightCtrl.getInstance(), FightConst.FIGHT_LEFT_EVT);
    const { first } = room();
    receive(11201, { id: 100120 });
    press(first);
    const schema = fightMessages.recv[14002];
    receive(
      14002,
      messageWith(schema, { type: ERoundFightType.fairyland_wei, role_list: [messageWith(schema.role_list[0], {})] }),
    );
    FightCtrl.getInstance().replayCurRoundFight();
    FightCtrl.getInstance().executeFinishFight();
    pass(16);
    expect([left.length, guide.isGuideIng]).toEqual([1, false]);
  });

  it('begins after a fight that ended with rewards alone', () => {
    const isFighting = vi.spyOn(EntityMgr.getInstance(), 'getIsFighting').mockReturnValue(true);
    receive(11201, { id: 1 });
    pass(16);
    expect(guide.isGuideIng).toBe(false);
    isFighting.mockReturnValue(false);
    pass(16);
    expect(guide.curGuideId).toBe(1);
  });

  it('lets the player look at a reward first, however he leaves it', () => {
    views.showView(ViewConst.backpackGetAwardTipsUi);
    receive(11201, { id: 1 });
    receive(12075, { old_lev: 15, new_lev: 16 });
    guide.closeGuideRoleLevUi();
    pass(16);
    expect([guide.isGuideIng, views.viewIsVisible(ViewConst.backpackGetAwardTipsUi)]).toEqual([false, true]);
    views.closeView(ViewConst.backpackGetAwardTipsUi);
    pass(16);
    expect(guide.curGuideId).toBe(1);
  });

  it('does not begin over a fight, and begins anew after a lost connection', () => {
    const isFighting = vi.spyOn(EntityMgr.getInstance(), 'getIsFighting').mockReturnValue(true);
    receive(11201, { id: 1 });
    expect(guide.isGuideIng).toBe(false);
    isFighting.mockReturnValue(false);
    const { first } = room();
    pass(16, 16);
    press(first);
    expect([guide.curGuideId, guide.currentStep]).toEqual([1, 1]);
    guide.finishAutoConnect();
    expect(guide.isGuideIng).toBe(false);
  });
});

describe('a story', () => {
  const told = () => {
    const { itemGroup } = views.getViewByName(ViewConst.guideStoryUi) as GuideStoryUi;
    return itemGroup.children.length;
  };

  it('is read by taps or by waiting, and the guide goes on', () => {
    receive(11201, { id: 3 });
    expect([told(), views.showView('room')]).toEqual([1, undefined]);
    press((views.getViewByName(ViewConst.guideStoryUi) as GuideStoryUi).guideGroup);
    expect(told()).toBe(2);
    pass(...Array<number>(6).fill(1000));
    expect([guide.storyUiVisible, guide.currentStep]).toEqual([false, 1]);
  });

  it('counts as read when something else closes it; whoever is sent away hears why', () => {
    receive(11201, { id: 3 });
    expect(views.showView(ViewConst.aletNormalUi)).toBeDefined();
    views.closeView(ViewConst.guideStoryUi);
    pass(16);
    expect(guide.currentStep).toBe(1);
  });
});

describe('a new player', () => {
  const enter = (rename_cnt: number) => receive(12011, messageWith(roleMessages.recv[12011], { rename_cnt }));
  const isNaming = () => log.opened.includes(ViewConst.guideNameUi);
  let isInGame: boolean;

  beforeEach(() => {
    isInGame = false;
    vi.spyOn(StateMgr.getInstance(), 'isCurState').mockImplementation(() => isInGame);
    vi.spyOn(views, 'showView').mockImplementation((id) => void log.opened.push(id) as undefined);
  });

  it('chooses a name in the game before anybody asks for guides', () => {
    enter(0);
    expect(isNaming()).toBe(false);
    isInGame = true;
    guide.reqDataBeforeEnter();
    guide.finishAutoConnect();
    receive(12071, { res: 0, msg: '角色名已被使用' });
    expect([isNaming(), sent(), log.tips]).toEqual([true, [], ['角色名已被使用']]);
    receive(12071, { res: 1, msg: '' });
    guide.finishAutoConnect();
    expect(sent().map(([id]) => id)).toEqual([11201, 11201]);
  });

  it('is asked no more once he has one', () => {
    isInGame = true;
    enter(1);
    guide.reqDataBeforeEnter();
    expect([isNaming(), sent().map(([id]) => id)]).toEqual([false, [11201]]);
  });
});

describe('new levels', () => {
  const popup = () => views.getViewByName(ViewConst.guideRoleLevUi) as GuideRoleLevUpUi | undefined;

  it.each([
    [5, 7, 40, 2],
    [74, 75, 50, 3],
    [119, 120, 50, 0],
  ])('%i to %i bring %i gold and announce %i features', (old_lev, new_lev, gold, previews) => {
    const shown: unknown[] = [];
    guide.addEventListener(GuideConst.SHOW_GUIDE_ROLE_LEV_UP_DATA, (rewards, rows) => shown.push(rewards[0].num, rows.length));
    receive(12075, { old_lev, new_lev });
    expect(shown).toEqual([gold, previews]);
    expect(popup()!.txt.visible).toBe(previews > 0);
  });

  it('end a guide, but wait for the end of a fight, and for nobody else', () => {
    room();
    receive(11201, { id: 1 });
    const isFighting = vi.spyOn(EntityMgr.getInstance(), 'getIsFighting').mockReturnValue(true);
    receive(12075, { old_lev: 1, new_lev: 2 });
    expect([popup(), guide.isGuideIng]).toEqual([undefined, true]);
    isFighting.mockReturnValue(false);
    pass(16);
    expect([popup() !== undefined, guide.isGuideIng, sent()]).toEqual([true, false, [[11202, 1]]]);
    pass(...Array<number>(6).fill(1000));
    expect(popup()).toBeUndefined();
    isFighting.mockReturnValue(true);
    receive(12075, { old_lev: 2, new_lev: 3 });
    guide.clearCtrlState();
    views.closeAllView();
    isFighting.mockReturnValue(false);
    pass(16);
    expect(popup()).toBeUndefined();
  });
});

describe('the pointer', () => {
  it('follows its target, and no hint leaves the window', () => {
    const { first } = room();
    receive(11201, { id: 1 });
    pass(16);
    const { txtGroup, maskImg } = pointer()!;
    const hintAt = (x: number, y: number, arrow_type: number) => {
      first.moveTo(x - 100, y - 50);
      guide.sendEvent(GuideConst.SHOW_GUIDE_UI_VIEW, first, { ...steps[0], guideId: 1, arrow_type, txt: '点这里' });
      pass(16);
      expect([maskImg.x, maskImg.y]).toEqual([x, y]);
      return [txtGroup.x < x, txtGroup.y < y];
    };
    expect([hintAt(500, 700, 1), hintAt(200, 700, 2), hintAt(200, 700, 1), hintAt(600, 700, 2), hintAt(500, 60, 1)]).toEqual([
      [true, true],
      [false, true],
      [false, true],
      [true, true],
      [true, false],
    ]);
  });

  it('leaves its target free of the button that skips the guide', () => {
    const { first } = room();
    receive(11201, { id: 1 });
    pass(16);
    const { nextStepBtn: skip, maskImg } = pointer()!;
    skip.setSize(140, 42);
    const isFree = (x: number, y: number) => {
      first.moveTo(x, y);
      pass(16, 16);
      const middle = skip.localToGlobal(skip.width / 2, skip.height / 2);
      const apart = (at: 'x' | 'y', size: 'width' | 'height') =>
        Math.abs(middle[at] - maskImg[at]) >= (skip[size] + maskImg[size]) / 2 - 10;
      return [maskImg.x === x + 100, apart('x', 'width') || apart('y', 'height')];
    };
    expect([isFree(500, 1050), isFree(20, 1050), isFree(500, 300)]).toEqual(Array(3).fill([true, true]));
  });

  it('marks the target in its place when guides pause', () => {
    room();
    receive(11201, { id: 1 });
    pass(16);
    const { mouseImg, rectGroup } = pointer()!;
    guide.sendEvent(GuideConst.SHOW_GUIDE_PAUSE_HANDLER);
    const mark = rectGroup.children.at(-1)!;
    expect([mouseImg.visible, mark.x, mark.y]).toEqual([false, 100, 100]);
  });
});
