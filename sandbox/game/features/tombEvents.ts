/*
 * Answers the messages for events under the tomb's slabs: quizzes, strangers with a choice, a hand
 * game, a prize wheel and merchants. A handler first finds the slab through eventOn or waitingOn,
 * then fetches what the event is about, which is created on first sight and kept. Playing it to an
 * end calls finish, after which waitingOn no longer returns it, so a reward can't be taken twice.
 * Merchants' goods are bought by id and don't need the slab.
 */
import { AdventureConst } from '../../../src/features/adventure/AdventureConst';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { TOMB_GOODS } from '../../world/items/materials';
import { DARES, daring, eventOf, LUCK, POTION_PRICE, QUIZ_REWARDS, STAKES, TALK_REWARD, TALKS } from '../../world/tombEvents';
import { answerTo, type Refusal } from '../answers';
import type { Reward } from '../goodsRules';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { charge, give } from '../wealth';
import { isHand, prizesOn, returns, stopOf, throwHand } from './adventure/games';
import type { Find, Slab } from './adventure/Layer';
import { buy, layOut } from './adventure/merchants';
import { Quiz } from './adventure/riddles';
import { finish, supply, tombOf } from './adventure/Tomb';

const { EVENT_TYPE_9, EVENT_TYPE_10, EVENT_TYPE_14, EVENT_TYPE_15, EVENT_TYPE_22, EVENT_TYPE_24, EVENT_TYPE_25 } = AdventureConst;
/** Seconds until the client shows which hands were thrown. */
const HANDS_STOP = 2;
/** Goods that a merchant shows. */
const MOST_WARES = 3;
const MOST_POTIONS = 5;
const NOTHING = '该区域已探索';

type Event = Slab & { find: Find };

/** One of these, if it lies open before the player's team. */
function eventOn(player: Player, id: number, ...types: number[]): Event | undefined {
  const { chosen, round } = tombOf(player);
  const slab = round.layer.find(id);
  // The type check keeps a message meant for one kind of event from acting on another.
  const isThere = chosen.length && slab?.isOpen && slab.find && types.includes(slab.find.type);
  return isThere ? (slab as Event) : undefined;
}

/** The same as long as it isn't over. */
function waitingOn(player: Player, id: number, ...types: number[]): Event | undefined {
  const event = eventOn(player, id, ...types);
  return event?.isDone ? undefined : event;
}

/** What an event is about stays the same however often the player comes. */
function partOfEvent<Part>(create: (player: Player, find: Find) => Part): (player: Player, find: Find) => Part {
  // Keyed by the find object itself: a newly laid event gets a new part, and an old part can be
  // collected together with its find.
  const parts = new WeakMap<Find, Part>();
  return (player, find) => {
    if (!parts.has(find)) parts.set(find, create(player, find));
    return parts.get(find)!;
  };
}

const depthOf = (player: Player): number => tombOf(player).round.layer.depth;
/**
 * Shows the player a text by a message of its own, apart from the reply to his request.
 */
const refuse = (player: Player, msg = NOTHING): void => player.send(11088, { msg });

// ---- Riddles

const quizOf = partOfEvent((player) => new Quiz(() => player.chance('tomb riddles')));

/**
 * Writes the rewards as nested text for the client, numbered by right answers. One right paying
 * 100 of item 4 and two paying 200 gives [{1,[{4,100}]},{2,[{4,200}]}].
 */
const ruleOn = (depth: number): string => {
  const groups = QUIZ_REWARDS.map((rewards, i) => {
    const goods = rewards(depth).map(({ base_id, num }) => `{${base_id},${num}}`);
    return `{${i + 1},[${goods.join(',')}]}`;
  });
  return `[${groups.join(',')}]`;
};

function answer(player: Player, slab: Event, choice: number): void {
  const quiz = quizOf(player, slab.find);
  // Read before answering, because the quiz then moves on to its next riddle.
  const real_answer = quiz.riddle.answer;
  // True means that the quiz is over. Rewards are indexed from one right answer, so a quiz with
  // none right ends without pay.
  if (quiz.answer(choice)) {
    finish(player, slab);
    if (quiz.right) give(player, QUIZ_REWARDS[quiz.right - 1](depthOf(player)), ENoticeKind.drops);
  }
  player.send(11070, { ...answerTo(), answer: choice, real_answer });
}

// ---- Who wants something

interface Choice {
  talk: string;
  gains?: Reward[];
  /** Said in place of a gain. */
  answer?: string;
}
interface Scene {
  desc: string;
  choices: Choice[];
}

const sceneOf = partOfEvent((player, { type, icon }): Scene => {
  if (type === EVENT_TYPE_14) {
    const { says, pleases, others } = player.pick('tomb talks', TALKS);
    const choices = others.map(([talk, reply]): Choice => ({ talk, answer: reply }));
    // The pleasing reply goes to a random place, the end included: with two others, a chance of
    // 0.7 gives floor(2.1), so it comes third.
    const place = Math.floor(player.chance('tomb talks') * (choices.length + 1));
    return { desc: says, choices: choices.toSpliced(place, 0, { talk: pleases, gains: TALK_REWARD(depthOf(player)) }) };
  }
  const { scene, sure, dare, fails } = player.pick('tomb dares', DARES[icon]);
  const [safe, daringly] = daring(depthOf(player));
  // Luck is drawn when the scene is created and kept with it, so looking again before choosing
  // doesn't change the outcome.
  const isLucky = player.chance('tomb dares') < LUCK;
  return {
    desc: scene,
    choices: [{ talk: sure, gains: [safe] }, isLucky ? { talk: dare, gains: [daringly] } : { talk: dare, answer: fails }],
  };
});

// ---- Games of chance

const wheelOf = partOfEvent((player) => prizesOn(depthOf(player), () => player.chance('tomb prizes')));

/**
 * Returns the rival's hand as a number, or a text if the game didn't take place; the caller tells
 * them apart by type.
 */
function guess(player: Player, slab: Event | undefined, bet: number, hand: number): Refusal | number {
  const stake = STAKES[bet - 1];
  if (!slab) return NOTHING;
  if (!stake || !isHand(hand)) return '请选下注';
  // The stake is taken after the other checks, so a refused game costs nothing.
  const shortage = charge(player, [stake]);
  if (shortage) return shortage;
  const rival = throwHand(() => player.chance('tomb hands'));
  const times = returns(hand, rival);
  // A draw leaves the event waiting, and the player can stake again.
  if (times !== 1) finish(player, slab);
  const { clock } = player.world;
  const num = stake.num * times;
  // The payment waits until the hands are shown, or the gain would give away the result. A stake
  // of 50,000 pays 100,000 on a win and comes back on a draw; a loss schedules nothing.
  if (num) clock.at(clock.now() + HANDS_STOP, () => give(player, [{ ...stake, num }], ENoticeKind.drops));
  return rival;
}

// ---- Merchants

const waresOf = partOfEvent((player) => layOut(player, 1 + Math.floor(player.chance('tomb merchants') * MOST_WARES)));

function callMerchant(player: Player): void {
  const tomb = tombOf(player);
  // A missing team is reported before missing tokens, and in both cases no token is spent and the
  // list stays empty.
  const refusal = !tomb.chosen.length ? '请先选择探索皇陵武将' : tomb.tokens ? undefined : '商贩令不足';
  if (!refusal) supply(player, () => tomb.tokens--);
  const list = refusal ? [] : layOut(player, MOST_WARES);
  player.send(11082, { ...answerTo(refusal, '神秘商人闻讯而来'), num: tomb.tokens, list });
}

/** Whom the player meets under the slabs: who asks, who wants something, who plays, who sells. */
export const feature: ServerFeature = {
  replies: {
    11061: (player) => player.send(11061, { list: tombOf(player).round.wares }),
    11062: (player, { aid }) => player.send(11062, { ...answerTo(buy(player, aid)), aid }),

    11067(player, { grid_id }) {
      // Finished events are accepted here, unlike elsewhere, because the first look finishes a
      // merchant and the player may want to see the goods again.
      const slab = eventOn(player, grid_id, EVENT_TYPE_24);
      if (!slab) return refuse(player);
      // One to three goods, settled at the first visit: a chance of 0.5 gives 1 + floor(1.5),
      // which is 2.
      const list = waresOf(player, slab.find);
      if (!slab.isDone) finish(player, slab);
      player.send(11067, { grid_id, list });
    },
    11068: (player, { id }) => player.send(11068, { ...answerTo(buy(player, id)), id }),

    11069(player, { grid_id }) {
      const slab = waitingOn(player, grid_id, EVENT_TYPE_9, EVENT_TYPE_10);
      if (!slab) return refuse(player);
      // The riddle stays the current one until it is answered, so repeating this request shows the
      // same question.
      const { riddle, count, right } = quizOf(player, slab.find);
      const [option1, option2, option3, option4] = riddle.options.map(String);
      player.send(11069, {
        grid_id,
        eid: slab.find.type,
        index: count,
        correct: right,
        desc: riddle.text,
        option1,
        option2,
        option3,
        option4,
        rule: ruleOn(depthOf(player)),
      });
    },
    11070(player, { grid_id, answer: choice }) {
      const slab = waitingOn(player, grid_id, EVENT_TYPE_9, EVENT_TYPE_10);
      if (slab) answer(player, slab, choice);
      else player.send(11070, { ...answerTo(NOTHING), answer: choice, real_answer: 0 });
    },

    11072(player, { grid_id }) {
      const slab = waitingOn(player, grid_id, EVENT_TYPE_14, EVENT_TYPE_15);
      if (!slab) return refuse(player);
      const { desc, choices } = sceneOf(player, slab.find);
      // The description takes index 0, so the choices start at 1, as the next handler expects.
      const list = [{ desc, talk: '' }, ...choices.map(({ talk }) => ({ desc: '', talk }))];
      player.send(11072, { grid_id, list: list.map((entry, index) => ({ ...entry, index, loss: 0 })) });
    },
    11073(player, { grid_id, index }) {
      const slab = waitingOn(player, grid_id, EVENT_TYPE_14, EVENT_TYPE_15);
      // Index 0 or one past the end finds no choice; the event then stays open and the request is
      // refused.
      const choice = slab && sceneOf(player, slab.find).choices[index - 1];
      if (slab && choice) {
        finish(player, slab);
        // A choice without gains has a reply text instead, which is shown to the player.
        if (choice.gains) give(player, choice.gains, ENoticeKind.popup);
        else refuse(player, choice.answer);
      }
      player.send(11073, answerTo(choice ? undefined : NOTHING));
    },

    11074(player, { grid_id, bet, guess: hand }) {
      const rival = guess(player, waitingOn(player, grid_id, EVENT_TYPE_22), bet, hand);
      const isThrown = typeof rival === 'number';
      player.send(11074, { ...answerTo(isThrown ? undefined : rival), bet, guess: hand, tar_guess: isThrown ? rival : 0 });
    },

    11080(player, { num }) {
      // Fractions and numbers outside 1 to 5 are refused before the price is worked out.
      const isCount = Number.isInteger(num) && num >= 1 && num <= MOST_POTIONS;
      const refusal = isCount ? charge(player, [{ base_id: PropsConst.BASE_ID_GOLD, num: num * POTION_PRICE }]) : '购买数量有误';
      player.send(11080, answerTo(refusal));
      if (!refusal) give(player, [{ base_id: TOMB_GOODS.soul, num }]);
    },
    11082: callMerchant,
    11083: (player, { id }) => player.send(11083, { ...answerTo(buy(player, id)), id }),

    11091(player, { grid_id }) {
      const slab = waitingOn(player, grid_id, EVENT_TYPE_25);
      if (!slab) return refuse(player);
      player.send(11091, { grid_id, eid: slab.find.type, lottery_list: wheelOf(player, slab.find) });
    },
    11092(player, { grid_id }) {
      const slab = waitingOn(player, grid_id, EVENT_TYPE_25);
      const prizes = slab && wheelOf(player, slab.find);
      // Stops count from 1, so 0 matches no prize and stands for a request without an event.
      const gain_pos = prizes ? stopOf(() => player.chance('tomb wheel')) : 0;
      if (slab) finish(player, slab);
      player.send(11092, { ...answerTo(slab ? undefined : NOTHING), gain_pos });
      const prize = prizes?.find(({ pos }) => pos === gain_pos);
      // Given after the reply, so the client knows where the wheel stops before the prize arrives.
      if (prize) give(player, [{ base_id: prize.item_bid, num: prize.num }], ERewardKind.adventure);
    },
  },
  words: {
    /** Lays an event of this type on an open slab; a stranger also says by his picture where he is: 15 or 16. */
    皇陵事件(player, type, icon) {
      const { chosen, round } = tombOf(player);
      const event = eventOf(type, round.layer.depth);
      // Without a team the event couldn't be played, so none is laid.
      if (!event || !chosen.length) return undefined;
      // The picture is replaced in a copy, and just when there are dares for it; otherwise the
      // event keeps its own.
      const slab = round.layer.lay(icon && DARES[icon] ? { ...event, icon } : event);
      player.send(11064, { grid_list: [round.layer.tell(slab)] });
      return `事件在第${slab.id}格`;
    },
  },
};
