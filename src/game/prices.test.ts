import { expect, it, vi } from 'vitest';
import { attemptsOf, watchOf } from '../../sandbox/game/features/guild/dungeon';
import { guildsOf } from '../../sandbox/game/features/guild/guilds';
import { setPost } from '../../sandbox/game/features/guild/members';
import { skillsOf } from '../../sandbox/game/features/guild/skills';
import type { HeadlessClient } from '../../sandbox/game/HeadlessClient';
import { amountOf } from '../../sandbox/game/wealth';
import type { World } from '../../sandbox/game/World';
import { placeTwoArtifacts } from '../../test/artifacts';
import { playOnSlowLine } from '../../test/slowLine';
import { useTime } from '../../test/time';
import { tap, within } from '../../test/views';
import { useWholeClient } from '../../test/wholeClient';
import type { ComNormalAlertUi } from '../common/alert/ComNormalAlertUi';
import { ViewConst } from '../core/views/ViewConst';
import { ViewMgr } from '../core/views/ViewMgr';
import type { Node } from '../engine/display/Node';
import { Label } from '../engine/ui/Label';
import { GodAnimalCtrl } from '../features/artifacts/GodAnimalCtrl';
import type { GodAnimalCultivateUi } from '../features/artifacts/GodAnimalCultivateUi';
import type { GodAnimalMainUi } from '../features/artifacts/GodAnimalMainUi';
import { DailyDungeonCtrl } from '../features/dungeons/DailyDungeonCtrl';
import { EJoinType, GuildConst, Positions } from '../features/guild/GuildConst';
import { GuildCtrl } from '../features/guild/GuildCtrl';
import { HangupCtrl } from '../features/idle/HangupCtrl';
import type { HgQuickUi } from '../features/idle/HgQuickUi';
import { ChargeTier } from '../features/recharge/ChargeTier';
import { RechargePrivilegeShopItem } from '../features/recharge/RechargePrivilegeShopUi';
import { GrowUpFundUi } from '../features/welfare/GrowUpFundUi';
import { int64 } from '../net/int64';
import { NetMgr } from '../net/NetMgr';
import { HeroCtrl } from '../player/heroes/HeroCtrl';
import { PropsConst } from '../player/items/PropsConst';
import { RechargeConst } from '../player/payments/RechargeConst';
import { RechargeCtrl } from '../player/payments/RechargeCtrl';
import { WelfareConst } from '../player/payments/WelfareConst';
import { WelfareCtrl } from '../player/payments/WelfareCtrl';
import { OfferRow } from '../player/widgets/OfferRow';

const stage = useWholeClient();
const pass = useTime();

const { aletNormalUi, heroBuyGirdUi, guildRecruitUi, guildSkillResetUi } = ViewConst;
const QUESTIONS = [aletNormalUi, heroBuyGirdUi, guildRecruitUi, guildSkillResetUi];

const textOf = (node: Node): string =>
  !node.visible ? '' : node instanceof Label ? node.text : node.children.map(textOf).join('');
const priceIn = (question: Node): number => Number(/(?:花费|消耗)(\d+)/.exec(textOf(question))?.[1] ?? 0);

const guild = GuildCtrl.getInstance();
const resetCareer = (career: number) =>
  guild.openWith(guildSkillResetUi, GuildConst.INIT_GUILD_SKILL_RESET_INFO, { career, level: 42 });

/** An officer with some skills, who has used up his attempts. */
function joinGuild(server: HeadlessClient, world: World): void {
  const { player } = server;
  const isOpen = ({ zone, joinType, isFull }: { zone: number; joinType: number; isFull: boolean }) =>
    zone === player.role.zone_id && joinType === EJoinType.atOnce && !isFull;
  const home = guildsOf(world).list.find(isOpen)!;
  server.ask(18004, { id: int64.from(home.id) });
  setPost(home, player.id, Positions.ScoutLeader, world);
  for (const levels of skillsOf(player).levels.values()) levels.fill(7);
  attemptsOf(player).fights = 2;
  watchOf(player).hurt = 1;
}

it.each<[string, number, number[], (bought: number) => void]>([
  ['tries in the tower', 11007, [50, 100, 150], () => DailyDungeonCtrl.getInstance().tower.buy()],
  ['sweeps of the guild', 18057, [20, 40, 80], () => guild.dungeon.sweep(guild.dungeon.progress!.cur_id)],
  ['places for heroes', 20007, [100, 150, 200], () => HeroCtrl.getInstance().openHeroBuyGirdUi()],
  ['calls for members', 18020, [0, 20, 20], () => guild.openForMembers(guildRecruitUi)],
  ['new careers', 18032, [300, 630, 630], (bought) => resetCareer(bought + 1)],
])('whoever buys %s in a hurry pays what he has read, also on a slow line', async (_, id, prices, open) => {
  const { play, sent } = await playOnSlowLine(pass, { prepare: joinGuild });
  const bought = () => sent.filter((request) => request.id === id);
  guild.openGuildDungeonUi();
  play(2000);
  const read: number[] = [];
  for (let taps = 0; read.length < prices.length && taps < 99; taps++) {
    const [question] = QUESTIONS.flatMap((one) => (ViewMgr.getInstance().getViewByName(one) as ComNormalAlertUi) ?? []);
    if (question) {
      const price = priceIn(question);
      tap(question.okBtn);
      if (bought().length > read.length) read.push(price);
    } else open(read.length);
    // He reads before he agrees.
    play(question ? 100 : 700);
  }
  play(1000);
  expect([read, bought().map(({ cost }) => cost)]).toEqual([prices, prices]);
});

it('a tap for the next levels waits for their price, but not for another artifact’s', async () => {
  const { play, sent, player } = await playOnSlowLine(pass);
  player.role.lev = 120;
  const heroes = HeroCtrl.getInstance();
  const artifacts = GodAnimalCtrl.getInstance();
  const raised = (request: 20004 | 31303) => sent.flatMap(({ id, data }) => (id === request ? (data as { id: number }).id : []));
  const tapTwice = (window: string) => {
    const [page] = (ViewMgr.getInstance().getViewByName(window) as GodAnimalMainUi).panelGroup.children;
    for (let taps = 0; taps < 2; taps++) {
      tap((page as GodAnimalCultivateUi).btnGroup);
      play(100);
    }
  };

  const hero = heroes.listed.find(({ lev }) => lev < 20)!;
  heroes.send20001(hero.id);
  play(1000);
  for (let prices = 0; prices < 2; prices++) {
    tapTwice(ViewConst.heroMainUi);
    play(1000);
  }
  expect(raised(20004)).toEqual([hero.id, hero.id]);

  const [first, second] = placeTwoArtifacts(play);
  tapTwice(ViewConst.godAnimalMainUi);
  artifacts.shown.turn(1);
  tapTwice(ViewConst.godAnimalMainUi);
  expect(raised(31303)).toEqual([first, second]);
});

it('whoever can gain no travel points pays for a quick fight what its button has said', async () => {
  const { play, sent } = await playOnSlowLine(pass, {
    prepare: ({ player }) => void Object.assign(player.role, { lev: 120, travel: 22_000 }),
  });
  HangupCtrl.getInstance().quickFight.openQuickView();
  play(1000);
  const fights = () => sent.filter(({ id }) => id === 14105);
  const read: number[] = [];
  for (let taps = 0; taps < 5; taps++) {
    const { quickBtnGroup, freeText, useText } = ViewMgr.getInstance().getViewByName(ViewConst.hgQuickUi) as HgQuickUi;
    const price = freeText.visible ? 0 : Number(useText.text);
    tap(quickBtnGroup);
    play(600);
    const question = ViewMgr.getInstance().getViewByName(aletNormalUi) as ComNormalAlertUi | undefined;
    if (question) tap(question.okBtn);
    if (fights().length > read.length) read.push(price);
    play(300);
  }
  play(1000);
  expect([read.length > 2, fights().map(({ cost }) => cost)]).toEqual([true, read]);
});

type Goods = [baseId: number, num: number][];
const inWords = (price: number, goods: Goods): string => `${price}: ${goods.join(' ')}`;
const offer = (button: Node, goods: Goods = []) => {
  const price = Number(/\d+/.exec(textOf(button)) ?? 0);
  return { button, goods, words: inWords(price, goods) };
};

/** What a row offers; nothing where it is gone. */
function offerOf(row: Node): ReturnType<typeof offer> | undefined {
  if (row instanceof ChargeTier) {
    const gift = row.givenImg.visible ? 0 : Number(row.giftLab.text);
    return offer(row.buyBtn, [[PropsConst.BASE_ID_GOLD, Number(row.goldLab.text) + gift]]);
  }
  if (row instanceof RechargePrivilegeShopItem || row instanceof GrowUpFundUi) {
    return row.buyBtn.visible && row.buyBtn.enabled ? offer(row.buyBtn) : undefined;
  }
  if (!(row instanceof OfferRow) || row.data!.isOver || row.data!.isClaimed || row.data!.isDim) return undefined;
  const rewards = row.awardList.shown.flat() as { base_id: number; quantity: number }[];
  return offer(
    row.takeBtn,
    rewards.map(({ base_id, quantity }) => [base_id, quantity]),
  );
}

const { charge, dayGift, privilegeShop, growUpGift } = RechargeConst.tabType;
const { giftWeek, giftMonth, growUpFund } = WelfareConst.tabType;
const hall = (tab: number) => RechargeCtrl.getInstance().showRechargeView(tab);
const welfare = (tab: number) => WelfareCtrl.getInstance().openWelfareUi(tab);

it.each([
  ['gold', () => hall(charge)],
  ['gifts of the day', () => hall(dayGift)],
  ['privileges', () => hall(privilegeShop)],
  ['growth gifts', () => hall(growUpGift)],
  [
    'growth gifts for gold',
    () => {
      vi.spyOn(NetMgr.getInstance(), 'getOpenServerTime').mockReturnValue(Infinity);
      hall(growUpGift);
    },
  ],
  ['gifts of the week', () => welfare(giftWeek)],
  ['gifts of the month', () => welfare(giftMonth)],
  ['the fund and its rewards', () => welfare(growUpFund)],
])('whoever takes %s gets what he has read, for the price on the button', async (_, open) => {
  const { play, player } = await playOnSlowLine(pass, {
    prepare: (server) => void Object.assign(server.player.role, { gold: 1e6, lev: 200 }),
  });
  open();
  play(1000);
  const read: string[] = [];
  const got: string[] = [];
  const timesRead = ({ words }: { words: string }) => read.filter((one) => one === words).length;
  /** One of each in turn, at most four times: a day's gift comes three times. */
  const next = () => {
    stage.validateNow();
    const offers = within(stage).flatMap((node) => offerOf(node) ?? []);
    return offers.sort((a, b) => timesRead(a) - timesRead(b)).find((one) => timesRead(one) < 4);
  };
  for (let wanted = next(); wanted; wanted = next()) {
    const { button, goods, words } = wanted;
    const { money, gold } = player.role;
    const before = goods.map(([id]) => amountOf(player, id));
    read.push(words);
    tap(button);
    play(2000);
    const paid = Math.max(player.role.money - money, gold - player.role.gold);
    const gained = goods.map(([id], i): Goods[number] => [id, amountOf(player, id) - before[i]]);
    got.push(inWords(paid, gained));
  }
  expect(read).not.toEqual([]);
  expect(got).toEqual(read);
});
