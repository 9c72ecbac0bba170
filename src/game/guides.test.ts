import { expect, it, onTestFinished, vi } from 'vitest';
import { newsOf } from '../../sandbox/game/features/news';
import { closedServer, HeadlessClient } from '../../sandbox/game/HeadlessClient';
import { OPEN_WINDOWS } from '../../sandbox/world/announcements';
import { GUIDE_CHAIN, guideTable, PLAYABLE_GUIDES } from '../../sandbox/world/guides';
import { expTable } from '../../sandbox/world/roleLevels';
import { systemTable } from '../../sandbox/world/townIcons';
import { receive } from '../../test/game';
import { useTime } from '../../test/time';
import { tap } from '../../test/views';
import { useWholeClient } from '../../test/wholeClient';
import { eachController } from '../core/eachController';
import type { GuideStep } from '../core/views/GuideStep';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import type { ViewUiBase } from '../core/views/ViewUiBase';
import type { Node } from '../engine/display/Node';
import type { List } from '../engine/ui/List';
import { EGuideStart, FIRST_CHARGE_GUIDE } from '../features/guide/GuideConst';
import { GuideModel } from '../features/guide/GuideModel';
import { HangupCtrl } from '../features/idle/HangupCtrl';
import { NetMgr } from '../net/NetMgr';
import { HeroCtrl } from '../player/heroes/HeroCtrl';
import { doors } from '../player/main/doors';
import { funcGroup } from '../player/main/MainConst';
import type { EActType, EFuncType } from '../player/main/NCityConst';
import { gameTables } from './game';

const stage = useWholeClient();
const pass = useTime();

const ROWS = Object.values(guideTable()['2']);

/** The number at the end of a control's name: which function, building or button it opens. */
const numberIn = (path: string): number => Number(/\d+$/.exec(path)?.[0] ?? 0);

/** The step's window is there, and what its tap leads to. */
function canBeDone({ uiName, targetPath, story_id, story_win }: (typeof ROWS)[number]): boolean {
  if (story_win === EGuideStart.fight && !doors.mainFuncs[funcGroup.fight]) return false;
  if (story_id) return true;
  if (targetPath.includes('funcBtn')) return doors.mainFuncs[(numberIn(targetPath) - 1) as funcGroup] !== undefined;
  if (targetPath.includes('cityGroup_func')) return doors.funcs[numberIn(targetPath) as EFuncType] !== undefined;
  if (targetPath.includes('actGroup_act')) return doors.acts[numberIn(targetPath) as EActType] !== undefined;
  return gameTables.views.has(uiName);
}

it('the server leads through exactly those guides whose windows are built', () => {
  const isBuilt = (id: number) =>
    ROWS.filter((row) => row.id === id).every(canBeDone) &&
    (id !== FIRST_CHARGE_GUIDE || gameTables.views.has(ViewConst.rechargeSuperUi));
  expect(PLAYABLE_GUIDES).toEqual(GUIDE_CHAIN.map(({ id }) => id).filter(isBuilt));
});

it('the world speaks of exactly those windows that are built', () => {
  const spokenOf = new Set<string>();
  const note = (window: string) => spokenOf.has(window) || !!spokenOf.add(window);
  for (const announce of [expTable, systemTable, newsOf]) announce(note);
  expect([...spokenOf].filter((window) => !Object.hasOwn(ViewConst, window))).toEqual([]);
  const isBuilt = (window: string) => gameTables.views.has(window);
  expect([...OPEN_WINDOWS].sort()).toEqual([...spokenOf].filter(isBuilt).sort());
});

/** Looks through the window's tabs: pages are made when they are chosen. */
function findTarget(view: ViewUiBase & { tabList?: List }, step: GuideStep): Node | undefined {
  for (let tab = 0; ; tab++) {
    stage.validateNow();
    const target = view.guideTarget(step);
    const button = view.tabList?.getRenderer(tab)?.getChildByName('tabBtn');
    if (target || !button) return target;
    tap(button);
    pass(600);
  }
}

it('every step finds its control in the windows that are built', async () => {
  const game = await closedServer();
  onTestFinished(() => game.world.clock.stop());
  const server = new HeadlessClient(game);
  const hear = (messages: ReturnType<HeadlessClient['heard']>) => {
    for (const { id, data } of messages) receive(id as 12011, data as never);
  };
  vi.spyOn(NetMgr.getInstance(), 'sendMsg').mockImplementation((id, data) => hear(server.ask(id, data)));
  eachController('register', (ctrl) => ctrl.registerNetListener());
  receive(12011, server.player.role);
  eachController('requestData', (ctrl) => ctrl.reqDataBeforeEnter());

  const views = ViewMgr.getInstance();
  views.showView(ViewConst.mainUpUi);
  const open: Record<string, () => void> = {
    [ViewConst.hgBossUi]: () => HangupCtrl.getInstance().awards.openBossAwardView(),
    [ViewConst.heroMainUi]: () => HeroCtrl.getInstance().shown.openHeroMainFunc(HeroCtrl.getInstance().getHeroDataByHeroId(1)!),
  };
  const steps = [...new Set(ROWS.map(({ id }) => id))].flatMap((id) => new GuideModel().getGuideStepListConfigById(id));
  const lost = steps
    .filter(({ uiName }) => gameTables.views.has(uiName))
    .filter((step) => {
      if (open[step.uiName]) open[step.uiName]();
      else views.showView(step.uiName);
      pass(600, 600);
      const target = findTarget(views.getViewByName(step.uiName)!, step);
      if (step.uiName !== ViewConst.mainUpUi) views.closeView(step.uiName);
      return !target;
    });
  expect(lost.map(({ uiName, targetPath }) => `${uiName} ${targetPath}`)).toEqual([]);
});
