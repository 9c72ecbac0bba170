import { activityIds } from '../../../src/features/activities/DesenoActivityConst';
import { NoticeType } from '../../../src/player/chat/MsgEumn';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { DRAW_TOKENS, KIT_POINTS } from '../../world/festivalDraws';
import { ITEMS } from '../../world/items';
import { answerTo, type Refusal } from '../answers';
import { merged, type Reward } from '../goodsRules';
import { nameOf } from '../people';
import type { Player } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';
import { isRunning } from './activities/calendar';
import { congratulate } from './chat/talk';
import { claimStage, type Drawn, DRAWS, endRun, type FestivalDraw, freeOf, leftOf, stagesOf, stateOf, take } from './draws/runs';
import { gainHeroes, hasRoomFor } from './heroes/roster';
import { buyKitWare, kitPurchases } from './draws/kitShop';
import { announce } from './news';

const { activity_id1102, activity_id2001, activity_id2002, activity_id2501, activity_id2801 } = activityIds;
/** Artifacts are for those who can place them well. */
const ARTIFACT_LEVEL = 80;
const POINTS_A_KIT = 10;
/** Seconds: the player shall see for himself first. */
const NEWS_AFTER = 12;
/** Others have luck, too: every quarter of an hour, and not when it strikes. */
const QUARTER = 900;
const nextNews = (now: number): number => (Math.floor((now - QUARTER / 2) / QUARTER) + 1.5) * QUARTER;

const drawOf = (id: number): FestivalDraw => DRAWS.find((draw) => draw.id === id)!;
const running = (player: Player, ...ids: number[]): FestivalDraw | undefined =>
  DRAWS.find(({ id }) => ids.includes(id) && isRunning(player, id));
const runningKits = (player: Player) => running(player, activity_id2001, activity_id2002);

// ---- What is told

const promise = (player: Player, draw: FestivalDraw) => ({ left_up_times: leftOf(player, draw)[0] });
const kitPromises = (player: Player, draw: FestivalDraw) => {
  const [left_red_times, left_orange_times] = leftOf(player, draw);
  return { left_red_times, left_orange_times };
};
const artifactPromise = (player: Player, draw: FestivalDraw) => ({ left_artifact_times: leftOf(player, draw)[0] });

function tell(player: Player, id: number): void {
  const draw = drawOf(id);
  if (id === activity_id1102) player.send(19036, { ...stateOf(player, draw), ...promise(player, draw) }, id);
  else if (id === activity_id2801) player.send(19078, { ...stateOf(player, draw), ...promise(player, draw) });
  else if (id === activity_id2501) player.send(19071, { ...stateOf(player, draw), ...artifactPromise(player, draw) });
  else player.send(19055, { ...stateOf(player, draw), ...kitPromises(player, draw) }, id);
}

function tellRunning(player: Player): void {
  for (const { id } of DRAWS) if (isRunning(player, id)) tell(player, id);
}

// ---- Draws

function drawHeroes(player: Player, draw: FestivalDraw | undefined, times: number) {
  const { refusal, prizes, extra }: Drawn = hasRoomFor(player, times)
    ? take(player, draw, times)
    : { refusal: '武将位置不足', prizes: [], extra: [] };
  const heroes = prizes.map(({ base_id }) => base_id);
  if (extra.length) give(player, extra, ENoticeKind.drops);
  gainHeroes(player, heroes);
  if (draw && !refusal) player.did(draw.counts, times);
  const known = draw ?? drawOf(activity_id2801);
  return {
    heroes,
    answer: {
      ...answerTo(refusal),
      times,
      ...freeOf(player, known),
      ...promise(player, known),
      ...stagesOf(player, known),
      hero_list: heroes.map((base_id) => ({ base_id })),
    },
  };
}

/** What is no hero: `more` comes along with every draw. */
function drawGoods(player: Player, draw: FestivalDraw | undefined, times: number, more: readonly Reward[] = []) {
  const { refusal, prizes, extra } = take(player, draw, times);
  if (draw && !refusal) {
    const along = more.map(({ base_id, num }) => ({ base_id, num: num * times }));
    give(player, merged([...prizes, ...along, ...extra]), ERewardKind.festival);
    player.did(draw.counts, times);
    celebrate(player, draw, prizes);
  }
  return { ...answerTo(refusal), item_list: prizes.map(({ base_id, num }) => ({ base_id, quantity: num })) };
}

// ---- The world hears of it

/** Where a tap on the news leads. */
const LINKS: Readonly<Partial<Record<number, string>>> = {
  [activity_id2801]: '{open_1,13,前往招募,#5fd83c}',
  [activity_id2001]: '{open_1,12,前往开启,#5fd83c}',
  [activity_id2002]: '{open_1,12,前往开启,#5fd83c}',
};

const newsOf = ({ id, row }: FestivalDraw, name: string, prize: number): string =>
  `{str_1,${name},#67b6ff}在${row.activity_name}中得到{str_1,${ITEMS[prize].name.replace('碎片', '')},#ffba00}，可喜可贺！${LINKS[id] ?? ''}`;

/** The featured ones are worth news. */
const featuredOf = ({ lottery }: FestivalDraw) => lottery.featured;

function celebrate(player: Player, draw: FestivalDraw, prizes: readonly Reward[]): void {
  const best = prizes.find(({ base_id }) => featuredOf(draw).includes(base_id));
  if (!best) return;
  const { world } = player;
  const news = newsOf(draw, player.role.name, best.base_id);
  world.clock.at(world.now() + NEWS_AFTER, () => announce(world, news, NoticeType.ChuanwenII));
}

// ---- Stages

function claim(player: Player, draw: FestivalDraw | undefined, stage: number) {
  const taken = claimStage(player, draw, stage);
  if (typeof taken !== 'string') give(player, taken, ENoticeKind.popup);
  return { ...answerTo(typeof taken === 'string' ? taken : undefined), ...stagesOf(player, draw ?? drawOf(activity_id2801)) };
}

/** Draws of festivals: new and famous heroes, silk bags, an artifact; and the shop for the points of the bags. */
export const feature: ServerFeature = {
  replies: {
    19036: (player) => tell(player, activity_id1102),
    19037(player, { times }) {
      const draw = running(player, activity_id1102);
      const { heroes, answer } = drawHeroes(player, draw, times);
      player.send(19037, answer);
      if (draw) rejoice(player, draw, heroes);
    },
    19039: (player, { stage }) => player.send(19039, claim(player, running(player, activity_id1102), stage)),
    19078: (player) => tell(player, activity_id2801),
    19079(player, { times }) {
      const draw = running(player, activity_id2801);
      const { heroes, answer } = drawHeroes(player, draw, times);
      player.send(19079, answer);
      if (draw) rejoice(player, draw, heroes);
    },
    19080: (player, { stage }) => player.send(19080, claim(player, running(player, activity_id2801), stage)),

    19055(player, { activity_id }) {
      if (activity_id === activity_id2001 || activity_id === activity_id2002) tell(player, activity_id);
    },
    19056(player, { times }) {
      const draw = runningKits(player);
      const drawn = drawGoods(player, draw, times, [{ base_id: KIT_POINTS, num: POINTS_A_KIT }]);
      const known = draw ?? drawOf(activity_id2001);
      player.send(19056, { ...drawn, ...freeOf(player, known), ...kitPromises(player, known), ...stagesOf(player, known) });
    },
    19058: (player) => player.send(19058, { buy_list: kitPurchases(player, runningKits(player)) }),
    19059(player, { shop_id, num }) {
      const refusal: Refusal = buyKitWare(player, runningKits(player), shop_id, num);
      const bought = kitPurchases(player, runningKits(player)).find((one) => one.shop_id === shop_id)?.num ?? 0;
      player.send(19059, { ...answerTo(refusal), shop_id, num: bought }, shop_id);
    },

    19071: (player) => tell(player, activity_id2501),
    19072(player, { times }) {
      const draw = player.role.lev >= ARTIFACT_LEVEL ? running(player, activity_id2501) : undefined;
      const drawn = drawGoods(player, draw, times);
      const known = drawOf(activity_id2501);
      player.send(19072, { ...drawn, ...freeOf(player, known), ...artifactPromise(player, known), ...stagesOf(player, known) });
    },
    19073: (player, { stage }) => player.send(19073, claim(player, running(player, activity_id2501), stage)),
  },

  activity(player, id) {
    if (DRAWS.some((draw) => draw.id === id)) tell(player, id);
  },
  roundEnds(player, id, start) {
    const draw = DRAWS.find((one) => one.id === id);
    if (draw) endRun(player, draw, start);
  },
  /** One more draw is free. */
  dayBegins: tellRunning,
  deed(player, kind) {
    const isOpen = kind === EAchieveType.level && player.role.lev >= ARTIFACT_LEVEL && isRunning(player, activity_id2501);
    if (isOpen) tell(player, activity_id2501);
  },

  begins(player) {
    if (player.isNewcomer) return;
    const { newHero, famous, kits, artifact } = DRAW_TOKENS;
    const tokens = [
      [newHero, 15],
      [famous, 12],
      [kits, 15],
      [artifact, 10],
    ] as const;
    give(
      player,
      tokens.map(([base_id, num]) => ({ base_id, num })),
    );
  },

  start(world) {
    let turn = 0;
    world.clock.repeat(nextNews, () => {
      if (world.clock.isBehind) return;
      turn++;
      for (const player of world.players) {
        const open = DRAWS.filter(({ id }) => isRunning(player, id));
        if (!open.length) continue;
        const draw = open[turn % open.length];
        const featured = featuredOf(draw);
        const msg = newsOf(draw, nameOf(turn), featured[turn % featured.length]);
        player.send(10410, { type: NoticeType.ChuanwenII, msg, limit: [] }, NoticeType.ChuanwenII);
      }
    });
  },
};

function rejoice(player: Player, draw: FestivalDraw, heroes: readonly number[]): void {
  congratulate(player, heroes);
  celebrate(
    player,
    draw,
    heroes.map((base_id) => ({ base_id, num: 1 })),
  );
}
