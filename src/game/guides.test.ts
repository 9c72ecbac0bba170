import { expect, it, onTestFinished, vi } from 'vitest';
import { closedServer, HeadlessClient } from '../../sandbox/game/HeadlessClient';
import { guideTable } from '../../sandbox/world/guides';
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
import { EGuideStart } from '../features/guide/GuideConst';
import { GuideModel } from '../features/guide/GuideModel';
import { HangupCtrl } from '../features/idle/HangupCtrl';
import { NetMgr } from '../net/NetMgr';
import { HeroCtrl } from '../player/heroes/HeroCtrl';
import { doors } from '../player/main/doors';
import { funcGroup } from '../player/main/MainConst';
import type { EActivityId, EActType, EFuncType } from '../player/main/NCityConst';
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

it('every step of a guide and every icon of the town leads somewhere', () => {
  expect(ROWS.filter((row) => !canBeDone(row))).toEqual([]);
  const icons = Object.values(systemTable().system_icon);
  expect(icons.filter(({ id }) => !doors.icons[id as EActivityId])).toEqual([]);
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

it('every step finds its control', async () => {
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
    .filter(({ uiName }) => uiName)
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
