import { beforeEach, expect, it, vi } from 'vitest';
import { randomFrom } from '../../../artwork/kit/random';
import { HeadlessClient, type Message } from '../../../sandbox/game/HeadlessClient';
import { contentOf } from '../../../sandbox/world/tables';
import '../../../test/doors';
import { receive, useGame } from '../../../test/game';
import { useServer } from '../../../test/server';
import { EntityMgr } from '../../battle/EntityMgr';
import { FightCtrl } from '../../battle/FightCtrl';
import { ERoundFightType } from '../../battle/FightConst';
import type { FightRecord } from '../../battle/fightMessages';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import { NetMgr } from '../../net/NetMgr';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { doors } from '../../player/main/doors';
import { funcGroup, MainConst } from '../../player/main/MainConst';
import { MainCtrl } from '../../player/main/MainCtrl';
import { embattleType } from '../../battle/formation/EmbattleConst';
import { RoleInfo } from '../../common/global/RoleInfo';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { EndlessTrialConst } from './EndlessTrialConst';
import { EndlessTrialCtrl } from './EndlessTrialCtrl';
import type { EndlessBuffPanelData } from './trialRecords';

const { endlesstrialUi: HALL, endlesstrialBuffUi: BUFFS, endlessTrialFightUi: OVERLAY, embattleUi: TEAM } = ViewConst;
const TABLES = ['trial_data', 'skill_buff_data', 'item_data', 'hero_data', 'fight_scene_data', 'lilian_data'];
const trial = EndlessTrialCtrl.getInstance();
const fights = FightCtrl.getInstance();
const tables = Object.fromEntries(TABLES.map((name) => [name, contentOf(name)]));
const log = useGame(tables, trial, fights, BackpackCtrl.getInstance());
const server = await useServer();

/** What the player has before him: windows, a fight, and the chosen function. */
const screen = { open: new Set<string>(), func: funcGroup.city, fight: undefined as FightRecord | undefined };
let panel: EndlessBuffPanelData | undefined;

function endFight(isSkipped: boolean): void {
  if (!screen.fight) return;
  screen.fight = undefined;
  fights.executeFinishFight(isSkipped);
}

beforeEach(() => {
  const views = ViewMgr.getInstance();
  vi.spyOn(views, 'showView').mockImplementation((id, _sheets, fill) => {
    screen.open.add(id);
    if (id === HALL) trial.exeAfterEndlessTrialUi();
    if (id === BUFFS) panel = undefined;
    fill?.();
    return undefined;
  });
  vi.spyOn(views, 'closeView').mockImplementation((id) => void screen.open.delete(id));
  vi.spyOn(views, 'viewIsVisible').mockImplementation((id) => screen.open.has(id));
  const main = MainCtrl.getInstance();
  vi.spyOn(main, 'isCurFunc').mockImplementation((func) => func === screen.func);
  vi.spyOn(main, 'selectMainFunc').mockImplementation((func) => {
    screen.func = func;
    screen.open.clear();
    main.sendEvent(MainConst.updateFuncSelectEvent, func);
  });
  const stage = EntityMgr.getInstance();
  vi.spyOn(stage, 'getIsFighting').mockImplementation(() => screen.fight !== undefined);
  vi.spyOn(stage, 'enterRoundFight').mockImplementation((record) => void (screen.fight = record));
  vi.spyOn(stage, 'fightPass').mockImplementation(() => endFight(true));
  vi.spyOn(stage, 'clearStage').mockImplementation(() => void (screen.fight = undefined));
  trial.addEventListener(EndlessTrialConst.SET_BUFF_AND_HERO_LIST_DATA, (shown) => (panel = shown));
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 80 });
});

const RUNS = 200;
/** So many steps without any progress mean that a button is dead. */
const PATIENCE = 40;

it('200 runs, whatever happens to them, pay each stage once, skip none and always go on', () => {
  const client = new HeadlessClient(server);
  const { role } = client.player;
  const random = randomFrom(41);
  const happens = (share: number) => random() < share;
  let begun = 0;
  let idle = 0;
  const hear = (messages: readonly Message[]) => {
    for (const { id, data } of messages) {
      if (id === 11031) {
        const ids = (data as { ids: { id: number }[] }).ids.map((stage) => stage.id);
        expect(ids).toEqual(ids.map((_, i) => ids[0] + i));
        idle = 0;
      }
      receive(id as 11031, data as never);
    }
  };

  /** Nobody hears what was still on the way, and every feature asks anew. */
  const reconnect = () => {
    log.sent.length = 0;
    client.heard();
    NetMgr.getInstance().forgetRequests();
    for (const { welcome } of server.world.features.list) welcome?.(client.player);
    trial.finishAutoConnect();
    trial.reqDataBeforeEnter();
    hear(client.heard());
  };
  const restart = () => {
    Object.assign(screen, { open: new Set(), func: funcGroup.city, fight: undefined });
    trial.clearCtrlState();
    fights.clearCtrlState();
    reconnect();
  };
  /** The server answers, unless the line breaks before or after it has heard. */
  const deliver = () => {
    while (log.sent.length) {
      const [id, data] = log.sent.shift()!;
      if (happens(0.01)) return reconnect();
      const answers = client.ask(id as 11030, data as never);
      if (id === 11033 && answers.some((answer) => answer.id === 11030)) begun++;
      if (happens(0.02)) {
        hear(answers.slice(0, Math.floor(random() * answers.length)));
        return reconnect();
      }
      hear(answers);
    }
  };

  /** Does what lies at hand. */
  const play = () => {
    if (screen.fight && screen.open.has(OVERLAY) && happens(0.02)) trial.run.send11035();
    else if (screen.fight) endFight(happens(0.3));
    else if (screen.open.has(BUFFS) && panel) trial.run.choiceBuffId(panel.buffList[Math.floor(random() * 3)].id);
    else if (screen.open.has(TEAM)) doors.teams[embattleType.trial].saved!(undefined);
    else if (screen.open.has(HALL)) trial.arrangeTeam();
    else if (trial.isBeingWatched) MainCtrl.getInstance().selectMainFunc(funcGroup.fight);
    else trial.openEndlessTrialUiFun();
  };

  const before = role.coin;
  while (begun < RUNS) {
    if (++idle > PATIENCE) throw new Error(`stuck after ${begun} runs at ${[...screen.open].join()}`);
    if (happens(0.03)) MainCtrl.getInstance().selectMainFunc(happens(0.5) ? funcGroup.city : funcGroup.fight);
    else if (happens(0.02)) screen.open.clear();
    else if (happens(0.01)) restart();
    else play();
    deliver();
  }
  const { start_id, today_pass_ids } = client.answer(11030, { sign: 1 });
  const passed = today_pass_ids.map(({ id }) => id);
  expect(passed).toEqual(passed.map((_, i) => start_id + i));
  expect(role.coin - before).toBe(trial.getCurlModel().rewardFor(passed).coin);
});

it('who skips the fights that are left has none before him', () => {
  receive(11031, { res: 1, msg: '', is_win: 1, buff_id: 0, ids: [{ id: 1 }, { id: 2 }] });
  const goesOn = doors.fightsGoOn[ERoundFightType.endlessTrial];
  expect(goesOn()).toBe(true);
  trial.finishEndlessFight();
  // Otherwise one that he sees again later would never leave the stage.
  expect(goesOn()).toBe(false);
});
