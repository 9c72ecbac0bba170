/*
 * Runs the battle's parts from the server's plays up to what is seen, on stubs for figures, sounds
 * and tables. Small builders (`play`, `hero`, `replayOf`, `frameOf`, `begin`) supply defaults, and
 * a test states just what it is about. Time moves when a test calls `pass`, so expected counts and
 * widths hang on the milliseconds given there. Replay generators are also stepped by hand with
 * `next`, without waiting for what they yield. Some spies sit on shared instances and stay until
 * the last test restores them.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GameConfig } from '../core/GameConfig';
import { BonesAni } from '../core/anim/BonesAni';
import { SoundMgr } from '../core/SoundMgr';
import { PosData } from '../core/utils/geometry';
import { Node } from '../engine/display/Node';
import { Stage } from '../engine/display/Stage';
import { Touch } from '../engine/events/TouchEvent';
import { Group } from '../engine/ui/Group';
import { messageWith, useGame } from '../../test/game';
import { useTime } from '../../test/time';
import { GlobalCtrl } from '../common/global/GlobalCtrl';
import { BonesActor } from './actor/BonesActor';
import { HeroTopView } from './actor/HeroTopView';
import { EBuffExeType, EFightAtkType, EFightAttrType, EPlayerType, ERoundAtkType, ERoundObjType } from '../world/EntityConst';
import { EntityMgr } from './EntityMgr';
import { EFrameType, ESkillType } from './FightConst';
import { FightModel } from './FightModel';
import { fightMessages, type FightRound, type SkillPlay } from './fightMessages';
import { FightFloatMgr } from './floats/FightFloatMgr';
import type { FightFloatNode } from './floats/FightFloatNode';
import { EAttrType } from './floats/floatLooks';
import { StagedFloats } from './floats/StagedFloats';
import { shareOf } from './replay/blows';
import { framesOf } from './replay/frames';
import { type FightActors, RoundFightAiMgr } from './replay/RoundFightAiMgr';
import { Script, type Steps } from './replay/Script';
import { pause } from './replay/waits';
import { FightHud } from './stage/FightHud';
import { placeOf } from './stage/places';
import { RoundFightNode } from './stage/RoundFightNode';

useGame({});
const pass = useTime();
// The floats divide their durations by this speed, so their times are real milliseconds only at 1.
beforeEach(() => {
  GameConfig.globalSpeed = 1;
});

// Shares are whole numbers that add up to the total, so the last blow takes what rounding leaves:
// -334 twice leaves -332 of -1000. With `maxLast`, 39 is the last blow's percentage: 390 of 1000,
// and the other 610 are halved. A single blow takes everything, whatever the percentage.
it.each([
  [-1000, EFrameType.almost, 3, '', [-334, -334, -332]],
  [1000, EFrameType.almost, 3, '', [333, 333, 334]],
  [-1000, EFrameType.maxLast, 3, 39, [-305, -305, -390]],
  [-70, EFrameType.maxLast, 1, 39, [-70]],
] as const)('%i is shared as %i over %i blows', (total, frame_type, frame_count, frame_param, shares) => {
  // Blows are counted from 1, hence `i + 1`.
  expect(shares.map((_, i) => shareOf(total, i + 1, { frame_count, frame_type, frame_param }))).toEqual(shares);
});

/**
 * By default hero 1 of the attacking side strikes a defender for 10 with skill 7; `values`
 * replaces whole fields, lists of changes included.
 */
const play = (sub_order: number, target_id: number, values: Partial<SkillPlay> = {}): SkillPlay => ({
  order: 1,
  sub_order,
  action_type: ERoundAtkType.attack,
  skill_id: 7,
  self_type: ERoundObjType.hero,
  self_id: 1,
  self_group: EPlayerType.attack,
  self_change_effs: [],
  target_id,
  target_group: EPlayerType.defend,
  target_change_effs: [{ key: 2, val: -10 }],
  ...values,
});

it('what happens at once makes one frame, and a gap ends the round', () => {
  // Aimed at the attacker's own side: with target 1 it falls on the one who acts, with target 2 on
  // a friend.
  const own = { target_group: EPlayerType.attack, target_change_effs: [{ key: 2, val: 5 }] };
  const buff = { action_type: EBuffExeType.add, sub_order: 2, target_id: 3 } as never;
  // Order 4 follows order 1 directly, so the missing 2 ends the round and the last play makes no
  // frame.
  const round: FightRound = {
    round: 1,
    skill_action_list: [
      { order: 1, skill_play_list: [play(1, 3), play(1, 3), play(1, 4), play(1, 1, own), play(1, 2, own)] },
      { order: 4, skill_play_list: [play(1, 3)] },
    ],
    buff_action_list: [{ order: 1, buff_play_list: [buff] }],
  };
  const frames = [...framesOf(round)];
  // The five plays with `sub_order` 1 melt into one frame; the buff with `sub_order` 2 gets a
  // second one, which has no attack.
  expect(frames.map(({ attack, buffs }) => [attack?.skillId, buffs.length])).toEqual([
    [7, 0],
    [undefined, 1],
  ]);
  // Two plays on hero 3 become one entry with the sum, -10 and -10 giving -20. What the attacker
  // does to himself goes to `atkAttrGroup`, not among the friends.
  expect(frames[0].attack).toMatchObject({
    atkAttrGroup: [{ key: 2, val: 5 }],
    enemies: [
      { id: 3, changes: [{ key: 2, val: -20 }] },
      { id: 4, changes: [{ key: 2, val: -10 }] },
    ],
    friends: [{ id: 2, changes: [{ key: 2, val: 5 }] }],
  });
});

it('heroes stand in two ranks, half a step apart', () => {
  // `Object.values` gives x before y, in the order in which the fields of the place were set.
  const places = [1, 2, 3, 4, 5, 6].map((pos) => Object.values(placeOf(EPlayerType.attack, pos, 720)));
  expect(places).toEqual([
    [-110, -100],
    [-110, 80],
    [-110, 260],
    [-260, 0],
    [-260, 180],
    [-260, 360],
  ]);
  // The defenders' side is the mirror image: x changes its sign, from -260 to 260, and y stays.
  expect(placeOf(EPlayerType.defend, 4, 720)).toEqual(new PosData(260, 0));
});

it('a script goes on when a step never ends, and is silent once it was stopped', () => {
  const heard: unknown[] = [];
  function* steps(): Steps {
    // A step yields `false` if it ended by itself and `true` if the script's limit cut it off.
    heard.push(yield pause(100));
    // This step never calls back, so nothing but the limit of 1000 ms can end it; the 1100 ms
    // passed below are enough.
    heard.push(yield () => {});
  }
  const script = new Script(1000);
  script.run(steps(), () => heard.push('end'));
  pass(50, 60);
  expect(heard).toEqual([false]);
  pass(500, 600);
  expect(heard).toEqual([false, true, 'end']);
  script.run(steps(), () => heard.push('again'));
  // Stopping must silence the steps as well as the final callback, so `heard` stays as it was even
  // after 10 seconds.
  script.stop();
  pass(5000, 5000);
  expect(heard).toEqual([false, true, 'end']);
});

const hero = () => {
  const files = { bonesDataUrl: 'a.json', texDataUrl: 'b.json', texUrl: 'c.png' };
  const actor = new BonesActor({ id: 1, baseId: 1, group: EPlayerType.attack, pos: 1, star: 5, files }, new Node());
  actor.createTopView('赵云', 60, 2);
  actor.setLife({ maxHp: 1000, curHp: 1000, anger: 2 });
  return actor;
};

it('a hero whose figure has not come shows neither shadow nor bar', () => {
  const actor = hero();
  const visible = () => actor.children.filter((part) => part.visible).length;
  const before = visible();
  // The figure lies one level deeper, inside one of the actor's children.
  const body = actor.children.flatMap(({ children }) => children).find((part) => part instanceof BonesAni)!;
  vi.spyOn(body, 'isFinishLoaded', 'get').mockReturnValue(true);
  // No files are loaded here, so the end of loading is faked: first the flag, then the callback
  // that would look at it.
  body.bonesLoadedCb!();
  // Shadow and bar have come; hiding the top node afterwards leaves the shadow alone.
  expect(visible() - before).toBe(2);
  actor.setTopNodeVisible(false);
  expect(visible() - before).toBe(1);
});

it('life stays within its bounds, and who strikes once more is not dead yet', () => {
  const actor = hero();
  actor.addCurHp(50);
  expect(actor.life).toEqual({ maxHp: 1000, curHp: 1000, anger: 2 });
  actor.changeAnger(-5);
  actor.isDeadUseSkill = true;
  // The cut is given as a positive number; 1200 of 1000 leaves 0, not -200.
  actor.skillCutHp(1200);
  expect([actor.life, actor.isDead]).toEqual([{ maxHp: 1000, curHp: 0, anger: 0 }, false]);
  actor.isDeadUseSkill = false;
  expect(actor.isDead).toBe(true);
});

it('what a blow has taken runs out of the bar, whatever is told meanwhile, and a new life may come before its maximum', () => {
  const actor = hero();
  const { drained } = actor.children.find((part) => part instanceof HeroTopView)!;
  const full = drained.width;
  actor.skillCutHp(500);
  // News of rage brings the same share of life again. It must not end the wait for the drain, or
  // the lost half would vanish at once.
  actor.setLife({ anger: 4 });
  expect(drained.width).toBe(full);
  actor.startHpMoving();
  actor.setLife({ anger: 0 });
  // The drain takes 14 frames, one for each `pass`. It ends at the share of 0.5, which is 39 of 79
  // pixels.
  const widths = Array.from({ length: 14 }, () => {
    pass(16);
    return drained.width;
  });
  expect([widths[0] > widths[7], widths[7] > widths[13], widths[13]]).toEqual([true, true, Math.floor(full / 2)]);
  // 5000 is above the old maximum of 1000 and must not be cut down to it, as the new maximum comes
  // a call later.
  actor.setLife({ curHp: 5000 });
  actor.setLife({ maxHp: 6000 });
  expect(actor.life).toEqual({ curHp: 5000, maxHp: 6000, anger: 0 });
});

it('who falls beside the window’s edge is drawn inside, and stands at its place again afterwards', () => {
  const actor = hero();
  const [, figure] = actor.children;
  Object.assign(actor, { room: 360, x: -260 });
  actor.playDie(() => {});
  pass(16, 250);
  // The figure alone is shifted: -260 + 85 = -175, which is 185 inside the edge at -360. The actor
  // keeps its own x, so standing up again just sets the shift back to 0.
  expect(figure.x).toBe(85);
  actor.playIdle();
  pass(16, 250);
  expect([figure.x, actor.x]).toEqual([0, -260]);
});

/** A replay whose only skill strikes once, where the hero stands. */
const replayOf = (stage: RoundFightNode) => {
  const skill = { type: ESkillType.normal, act_type: EFightAtkType.self, act_offset: 0, voice_time: 400, skill_act: 'atk' };
  const model = {
    getSkillData: () => ({ ...skill, frame_count: 1, frame_type: EFrameType.almost, frame_param: '' }),
    getSkillEffectData: () => undefined,
  } as unknown as FightModel;
  // Any id gets a newly built hero, so attacker and target are different actors even when the ids
  // agree.
  const actors = { getHeroById: hero } as unknown as FightActors;
  return new RoundFightAiMgr(stage, actors, new FightFloatMgr(stage, () => 300), model);
};
const frameOf = (one: SkillPlay) =>
  framesOf({ round: 1, skill_action_list: [{ order: 1, skill_play_list: [one] }], buff_action_list: [] }).next().value!;

it('a cry that was still to come isn’t heard after the fight', () => {
  const say = vi.spyOn(SoundMgr.getInstance(), 'playSkillSound').mockImplementation(() => {});
  const stage = new RoundFightNode(() => {});
  const replay = replayOf(stage);
  const frame = frameOf(play(1, 3));
  const cries = [false, true].map((isSkipped) => {
    // One `next` runs to the first wait; by then the cry is due in 400 ms.
    replay.executeOneFrame(frame).next();
    if (isSkipped) stage.hideFightScene();
    pass(16, 500);
    return say.mock.calls.length;
  });
  // The calls add up over both rounds: the first cry is heard within 516 ms, and the skipped round
  // adds none.
  expect(cries).toEqual([1, 1]);
});

// The flag tells harm from healing, and the amount has no sign. A blow that everybody avoids still
// counts, as harm of 0.
it.each([
  ['strikes', { target_change_effs: [{ key: EFightAttrType.hp, val: -10 }] }, [[true, 10]]],
  ['is avoided by everybody', { target_change_effs: [{ key: EFightAttrType.avoid, val: 0 }] }, [[true, 0]]],
  ['heals', { target_group: EPlayerType.attack, target_change_effs: [{ key: EFightAttrType.hp, val: 10 }] }, [[false, 10]]],
])('a skill that %s is counted so', (_, values, counted) => {
  const stage = new RoundFightNode(() => {});
  const total = vi.spyOn(stage.total, 'showAllFloat').mockReturnValue();
  const steps = replayOf(stage).executeOneFrame(frameOf(play(1, 3, values)));
  // The first `next` stops at a wait, the second goes past it to the blow, where the total is
  // shown.
  steps.next();
  steps.next();
  expect(total.mock.calls).toEqual(counted);
});

it('the second tap on the button that skips a fight means nothing on the next screen', () => {
  const stage = new Stage();
  stage.resize(720, 1280);
  const next = stage.addChild(new Group());
  // The bar is added last and so lies over the next screen; its callback hides it, which lays that
  // screen open to the second tap.
  const hud = stage.addChild(new FightHud(() => (hud.visible = false)));
  next.touchEnabled = true;
  for (const screen of [next, hud]) screen.setSize(720, 1280);
  hud.passBtn.setSize(80, 80);
  const tapped = vi.fn();
  next.addEventListener(Touch.tap, tapped);
  // Sizes and places must be settled before the button's point is turned into stage coordinates.
  stage.validateNow();
  const { x, y } = hud.passBtn.localToGlobal(10, 10);
  const counts = [0, 400, 400].map((wait) => {
    pass(wait);
    stage.touch.begin(1, x, y);
    stage.touch.end(1, x, y);
    return tapped.mock.calls.length;
  });
  // The first tap hits the button, the second is swallowed 400 ms later, and the third, 800 ms
  // after the first, gets through.
  expect(counts).toEqual([0, 0, 1]);
});

describe('a run of fights', () => {
  const record = messageWith(fightMessages.recv[14002], {});
  /** The first fight is over, and another one follows. */
  function begin() {
    const fights = new EntityMgr();
    const host = {
      model: new FightModel(),
      getFightActorData: () => undefined,
      getIsJump: () => true,
      isStillEndlessFight: vi.fn(() => true),
      executeFinishFight: vi.fn(),
    };
    fights.serve(host);
    fights.enterRoundFight(record, [], true);
    // Set while the first fight is on, so that it has to outlive the change to the next.
    fights.stage.hud.speed = 3;
    fights.finishRoundFight();
    return { fights, host };
  }

  it('keeps the speed that the player sets for the next run', () => {
    const kept = vi.spyOn(GlobalCtrl.getInstance(), 'curSpeedIndex', 'set').mockImplementation(() => {});
    const { fights, host } = begin();
    fights.enterRoundFight(record, [], true);
    host.isStillEndlessFight.mockReturnValue(false);
    fights.finishRoundFight();
    // Two fights have ended, but the speed is stored once, at the end of the run.
    expect(kept.mock.calls).toEqual([[3]]);
  });

  it('ends with the next fight when the player skips before that has come', () => {
    const { fights, host } = begin();
    // No fight is on at this moment, so the skip has to be remembered for the one that comes.
    fights.fightPass();
    const [before, after] = [1, 2].map(() => {
      fights.enterRoundFight(record, [], true);
      return fights.getIsFighting();
    });
    // The remembered skip ends one fight, with `true` although the host would still go on; the
    // fight after it runs as usual.
    expect([host.executeFinishFight.mock.calls, before, after]).toEqual([[[false], [true]], false, true]);
  });
});

it('what is said about a hero makes room for the next, and goes', () => {
  const layer = new Node();
  const floats = new FightFloatMgr(layer, () => 300);
  const subject = { floatPoint: new PosData(290, 0) };
  floats.show(subject, EAttrType.cutHp, -5);
  floats.show(subject, EAttrType.cutHp, 0);
  // A critical hit of 0 and the kind `hurtAll` show nothing, so their nodes go back unused.
  floats.show(subject, EAttrType.cutCrit, 0);
  floats.show(subject, EAttrType.hurtAll, 9);
  floats.show(subject, EAttrType.cutAngle, -1);
  const [first, second] = layer.children as FightFloatNode[];
  expect((layer.children as FightFloatNode[]).map(({ text }) => text)).toEqual(['-5', '0', '-1']);
  // The second word pushes the first up by 20. Lost rage has a stack of its own and moves neither.
  expect([first.y, second.y]).toEqual([-20, 0]);
  // A word lives 100 + 80 + 1000 + 300 = 1480 ms, well within the 2050 passed here.
  pass(50, ...Array<number>(40).fill(50));
  expect(layer.numChildren).toBe(0);
});

it('staged words appear one after the other', () => {
  const layer = new Node();
  new StagedFloats().showFightFloat(layer, new PosData(), EAttrType.cutHp, 2, 100, [-1, -2]);
  const shown = () => layer.children.filter(({ visible }) => visible).length;
  const counts = Array.from({ length: 4 }, () => {
    pass(100);
    return shown();
  });
  // Two words, 100 ms apart: the first isn't there yet after 100 ms, and after the second no more
  // follow.
  expect(counts).toEqual([0, 1, 2, 2]);
  vi.restoreAllMocks();
});
