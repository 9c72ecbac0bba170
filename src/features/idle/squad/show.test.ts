/*
 * Plays the idle campaign through its real controllers, with time passed by hand, server messages
 * fed in through receive and requests read back from the log. Each test starts with enter, which
 * answers scene changes at once, sets the stage and lines up the heroes; then it lets time pass
 * and looks at places, figures or sent messages. The controllers are shared by all tests and
 * outlive them, so the cleanup after each test matters.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { contentOf } from '../../../../sandbox/world/tables';
import { randomFrom } from '../../../../artwork/kit/random';
import { messageWith, receive, useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { useClips } from '../../../../test/walkers';
import { EMovieClipDir } from '../../../world/EntityConst';
import type { HeroTable } from '../../../common/tables/heroTables';
import { RoleInfo } from '../../../common/global/RoleInfo';
import { McMgr } from '../../../core/anim/McMgr';
import type { WorldSizes } from '../../../core/clientTables';
import { PosData, SizeData } from '../../../core/utils/geometry';
import { Stage } from '../../../engine/display/Stage';
import { EmbattleConst } from '../../../battle/formation/EmbattleConst';
import { EmbattleCtrl } from '../../../battle/formation/EmbattleCtrl';
import { NetMgr } from '../../../net/NetMgr';
import { RoleCtrl } from '../../../player/role/RoleCtrl';
import { OpenSceneNode } from '../../../world/OpenSceneNode';
import { SceneMgr } from '../../../world/SceneMgr';
import { HangupCtrl } from '../HangupCtrl';
import { hangupMessages } from '../hangupMessages';
import { Bubble } from './Bubble';
import { GhostActor } from './GhostActor';

const campaign = HangupCtrl.getInstance();
const { squads } = campaign;
const log = useGame(
  Object.fromEntries(['main_guard_data', 'hero_data', 'effect_data', 'item_data', 'tips'].map((name) => [name, contentOf(name)])),
  campaign,
  RoleCtrl.getInstance(),
);
const pass = useTime();
useClips();

const { up, down } = EMovieClipDir;
const NOW = 1_000_000;
const HEROES = Object.keys((contentOf('hero_data') as HeroTable).heroBase).map(Number);

/** The land stays below all windows as long as the client runs. */
const land = new Stage().addChild(new OpenSceneNode());
land.fit({ stageArea: new SizeData(720, 1280), openSceneScale: 1 } as WorldSizes);
// The controllers are singletons, so a fight or squad left over here would leak into the next
// test.
afterEach(() => {
  campaign.clearCtrlState();
  squads.clearHgMajorSurplusPlayer([1, 2, 3, 4, 5, 6]);
});

/** Enters a stage with a squad of the given heroes. */
function enter(heroes: readonly number[], stage = 58): void {
  // The spies come before the message and the line-up, so that a change of scene caused by either
  // is answered at once instead of waiting for a real land.
  vi.spyOn(SceneMgr.getInstance(), 'enterOpenScene').mockImplementation((_map, id) => campaign.recvEnterSceneResult(id, true));
  // Camera moves end at once too; without the call of arrived, whatever waits for the end of the
  // move would never go on.
  vi.spyOn(SceneMgr.getInstance(), 'moveScenePos').mockImplementation((_target, _time, arrived) => arrived?.());
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 200 });
  // The clock stands at the same moment as last_time below, so no idle time has gathered yet.
  NetMgr.getInstance().setTime(NOW);
  receive(14101, messageWith(hangupMessages.recv[14101], { cur_id: stage, last_time: NOW, max_minute: 480 }));
  lineUp(heroes);
}

/**
 * Seats count from 1: the heroes 11 and 12 become the map 1 to 11, 2 to 12.
 */
const lineUp = (heroes: readonly number[]) =>
  EmbattleCtrl.getInstance().sendEvent(EmbattleConst.BASE_TEAM_EVT, new Map(heroes.map((baseId, i) => [i + 1, baseId])));

/** Everybody's places: while nothing changes, nobody moves. */
const picture = () => [squads.squad, ...(squads.squad?.getChildren() ?? [])].map((one) => `${one?.x},${one?.y}`).join(';');

// Ten minutes of play with random line-ups, sieges, lost connections and missing clips. The squad
// may stand still for at most five seconds unless a fight, a siege or a lost connection explains
// it.
it('whatever happens, the squad goes on', () => {
  const random = randomFrom(27);
  const any = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)]!;
  // The game draws from the same seeded row of numbers as the test, so each run is the same. One
  // more draw anywhere shifts all that follow, and a change in the game can lead to quite another
  // course of events.
  vi.spyOn(Math, 'random').mockImplementation(random);
  const create = vi.mocked(McMgr.getInstance().createMcByUrl).getMockImplementation()!;
  // About three in a hundred clips are asked for under a name that doesn't exist, so the squad
  // also has to get along with figures that lack a clip.
  vi.mocked(McMgr.getInstance().createMcByUrl).mockImplementation((data, picture_, type, name, ...rest) =>
    create.call(McMgr.getInstance(), data, picture_, type, random() < 0.03 ? 'missing' : name, ...rest),
  );
  const skirmishes = vi.spyOn(squads, 'startHangupFight');
  const sieges = vi.spyOn(campaign, 'comfirmChanllage');
  enter(HEROES.slice(0, 6));

  let isOnline = true;
  // The first hero is always in the line-up and may be drawn a second time; the others come with a
  // chance of one in twenty each, cut off at six.
  const events = [
    () => lineUp([HEROES[0]!, ...HEROES.filter(() => random() < 0.05)].slice(0, 6)),
    () => campaign.roaming.prepareMoveMonsPoint(),
    () => campaign.reqChanllgeStage(),
    () => {
      campaign.startAutoConnect();
      isOnline = false;
    },
  ];
  let [seen, stoodSince, longest, answered] = ['', 0, 0, 0];
  for (let second = 0; second < 600; second++) {
    // While the connection is gone, nothing but its return can happen, with a chance of 0.4 each
    // second.
    if (!isOnline && random() < 0.4) {
      campaign.finishAutoConnect();
      isOnline = true;
    } else if (isOnline && random() < 0.1) any(events)();
    for (let frame = 0; frame < 30; frame++) pass(1000 / 30);
    // The server's part: a siege begun since the last look gets one random answer. After 0 or 1
    // the test sends the squad on itself; after 2 the client has to do so alone.
    if (sieges.mock.calls.length > answered) {
      answered = sieges.mock.calls.length;
      const res = any([0, 1, 2]);
      receive(14102, { res, msg: '', next_id: 58, pass_all: 0 });
      if (res < 2) campaign.roaming.prepareMoveMonsPoint();
    }
    const now = picture();
    // The count starts anew when somebody has moved or there is a reason to stand. If the last
    // such second was 40 and it is now 43, the squad has stood for 3.
    if (now !== seen || squads.isSkirmishing || campaign.ischanllaging || !isOnline) stoodSince = second;
    seen = now;
    longest = Math.max(longest, second - stoodSince);
  }
  expect(longest).toBeLessThanOrEqual(5);
  // Without these two lower bounds, a squad that merely walks about and never fights would pass as
  // well.
  expect(skirmishes.mock.calls.length).toBeGreaterThan(50);
  expect(answered).toBeGreaterThan(10);
}, 60_000);

it.each([
  [up, false, [-77, 44], [9, 93], [163, 5]],
  [up, true, [-77, -44], [-164, 5], [-10, 93]],
  [down, false, [77, 44], [163, -6], [9, -94]],
  [down, true, [77, -44], [-10, -94], [-164, -6]],
])(
  'looking %i, right: %s, six heroes stand in two rows, and enemies a row further ahead',
  (dir, isRight, first, fourth, last) => {
    // Slot 1 comes last in the list because it is the leader's own place, [0, 0] for the own side.
    // For enemies the same slot shows how far ahead their front row stands.
    const placesOf = (isMine: boolean) => {
      const squad = new GhostActor(isMine);
      squad.setActorDir(dir);
      squad.setIsRight(isRight);
      return [0, 3, 5, 1].map((slot) => squad.getFightActorPos(slot)!).map(({ x, y }) => [x, y]);
    };
    expect(placesOf(true)).toEqual([first, fourth, last, [0, 0]]);
    // The uneven pairs 86 and -87, 49 and -50 fit rounding down on both sides of zero: 86.6
    // becomes 86, but -86.6 becomes -87.
    const ahead = [isRight ? 86 : -87, dir === down ? 49 : -50];
    expect(placesOf(false)[3]).toEqual(ahead);
  },
);

it('shadows lie on the land once their figures stand there', () => {
  const manager = vi.mocked(McMgr.getInstance().createMcByUrl);
  const create = manager.getMockImplementation()!;
  const coming: (() => void)[] = [];
  // Requests for clips are only put aside, so the figures have nothing to show until the test
  // delivers them.
  manager.mockImplementation((...request) => void coming.push(() => create(...request)));
  enter(HEROES.slice(0, 1));
  const shadows = () => land.children[1].children.filter(({ visible }) => visible).length;
  expect(shadows()).toBe(0);
  // A delivered clip may ask for further ones, so this runs until the queue stays empty.
  while (coming.length) coming.shift()!();
  pass(16, 16);
  // One hero and its six soldiers.
  expect(shadows()).toBe(7);
});

it('stops before its enemies, and nobody waits for a hero who has left meanwhile', () => {
  enter(HEROES.slice(0, 3));
  const squad = squads.squad!;
  squads.setIsNeedPrepareMove(false);
  const arrived: string[] = [];
  squad.setActorDir(up);
  squad.setIsRight(false);
  squad.updatePos(0, 0);
  squad.moveToPos(new PosData(1000, 0), false, false, () => arrived.push('short'));
  pass(50, 50);
  expect(squad.x).toBe(0);
  // The third hero leaves while the squad is still getting ready; it sets off all the same.
  lineUp(HEROES.slice(0, 2));
  for (let i = 0; i < 35; i++) pass(100);
  // With the second argument false the squad halts 240 short of its goal, at 760 of 1000; with
  // true, as below, it goes all the way.
  expect([squad.x, arrived]).toEqual([760, ['short']]);
  squad.moveToPos(new PosData(1000, 300), true, false, () => arrived.push('there'));
  for (let i = 0; i < 35; i++) pass(100);
  expect([squad.x, squad.y, arrived]).toEqual([1000, 300, ['short', 'there']]);
});

it('before the fight for a city its defenders come out, and a refused fight sends them away again', () => {
  enter(HEROES.slice(0, 6));
  campaign.reqChanllgeStage();
  const defenders = campaign.getCurlModel().getStageBossMonster(58).size;
  let most = 0;
  let seconds = 0;
  // Steps of a tenth of a second until the request for the fight goes out, with twenty seconds as
  // the limit, so that a march that never ends fails the test instead of hanging it.
  for (; !log.sent.some(([id]) => id === 14102) && seconds < 20; seconds += 0.1) {
    pass(100);
    most = Math.max(most, squads.enemies.getChildrenCount());
  }
  expect(most).toBe(defenders);
  expect([seconds > 2, seconds < 6]).toEqual([true, true]);
  // Fetched before the refusal, because the figures are checked for destruction after it.
  const defending = squads.enemies.getChildren()!;
  receive(14102, { res: 2, msg: '等级不足', next_id: 58, pass_all: 0 });
  expect([campaign.ischanllaging, squads.isNormalHging, defending.every(({ destroyed }) => destroyed)]).toEqual([
    false,
    true,
    true,
  ]);
});

it('a new land that comes while the squad marches on a city doesn’t keep the fight away', () => {
  enter(HEROES.slice(0, 6), 60);
  // Replaces the instant answer set up by enter, so the new land stays on its way until the test
  // reports it a second into the march.
  vi.spyOn(SceneMgr.getInstance(), 'enterOpenScene').mockImplementation(() => {});
  receive(14108, { res: 1, msg: '', chapter_id: 7, next_id: 61 });
  campaign.reqChanllgeStage();
  pass(...Array<number>(10).fill(100));
  campaign.recvEnterSceneResult(61, true);
  pass(...Array<number>(100).fill(100));
  // Exactly one: the new land may neither swallow the request nor cause a second one.
  expect(log.sent.filter(([id]) => id === 14102)).toHaveLength(1);
});

it('a squad whose march on a city is broken off falls silent', () => {
  enter(HEROES.slice(0, 6));
  const speaks = () =>
    squads.squad!.getChildren()!.some(({ children }) => children.some((child) => child instanceof Bubble && child.visible));
  campaign.reqChanllgeStage();
  expect(speaks()).toBe(true);
  // Losing the connection and getting it back is what breaks off the march here.
  campaign.startAutoConnect();
  campaign.finishAutoConnect();
  expect(speaks()).toBe(false);
});

it('the camera looks at where the leader stands in the same frame', () => {
  enter(HEROES.slice(0, 6));
  const camera = vi.spyOn(land, 'updateCameraPos');
  const leader = () => squads.squad!.getMainPlayerPos() ?? squads.squad!;
  const places = new Set<string>();
  for (let frame = 0; frame < 90; frame++) {
    pass(1000 / 60);
    const { x, y } = leader();
    // Compared after each frame: a camera set before the squad moves would lag one step behind and
    // fail. Until its first call there is nothing to compare.
    if (camera.mock.calls.length) expect(camera.mock.lastCall).toEqual([x, y]);
    places.add(`${x} ${y}`);
  }
  // Makes sure that the squad really walked, as a resting one would fit any camera.
  expect(places.size).toBeGreaterThan(20);
});

it('a quick cycle asks for its income when the squad moves on', () => {
  enter(HEROES.slice(0, 6));
  campaign.roaming.quick.quickProcess();
  // Thirty seconds at most; the cycle is expected to switch itself off.
  for (let i = 0; i < 300 && campaign.roaming.quick.isOn; i++) pass(100);
  expect(log.sent).toEqual([[14105, {}]]);
});
