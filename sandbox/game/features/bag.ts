/*
 * Lets a player look into his storages, use and sell goods, choose from gifts and turn fragments
 * into heroes or god animals. Each request is checked as a whole, then the goods are taken and
 * what they bring is given. Success shows mainly in the pushes that taking and giving cause, while
 * refusals go out as 17099 or within the reply of the request itself.
 */
import { ENoticeKind, sellGoodsType } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { EAchieveType } from '../../../src/player/goals/EAchieveType';
import { EDeed } from '../../world/deeds';
import { COMPOSITIONS, ITEMS } from '../../world/items';
import { GROUP } from '../../world/items/goods';
import { PASS_BUBBLES } from '../../world/passLooks';
import { answerTo, type CodedRefusal, codeOf } from '../answers';
import { fragmentNeeds, heroOf, merged, priceOf, times, usedFor } from '../goodsRules';
import type { ServerFeature } from '../ServerFeature';
import type { Player } from '../Player';
import { give, spend, takeItems } from '../wealth';
import { gainHeroes, hasRoomFor } from './heroes/roster';
import { gainBubble, gainTitle } from './looks';

/** Using and selling are answered only when they are refused. */
const refuse = (player: Player, refusal: CodedRefusal) => player.send(17099, { code: codeOf(refusal) });

export const pushStorage = (player: Player, storagetype: number) =>
  player.send(17000, { storagetype, items: player.storages.list(storagetype) }, storagetype);

/** The bag: what is in it, and what the player does with it. Replies change nothing: goods and money are pushed before. */
export const feature: ServerFeature = {
  replies: {
    17000: (player, { storagetype }) => pushStorage(player, storagetype),

    17008(player, { id, quantity }) {
      const item = player.storages.find(id);
      // Covers a missing item, amounts below 1 and more than is there; the last two share one
      // refusal.
      if (!item || quantity < 1 || item.quantity < quantity) {
        refuse(player, item ? '物品数量不足' : '物品不存在');
        return;
      }
      if (ITEMS[item.base_id].group === GROUP.title) {
        // Titles are used one at a time. The item is taken only after gainTitle has accepted it,
        // so a refused title stays in the bag.
        const refusal = quantity === 1 ? gainTitle(player, item.base_id) : '使用数量不正确';
        if (refusal) refuse(player, refusal);
        else takeItems(player, [{ item, quantity }]);
        return;
      }
      if (PASS_BUBBLES.includes(item.base_id)) {
        gainBubble(player, item.base_id);
        // One is taken whatever quantity was asked, as a bubble is gained once per request.
        takeItems(player, [{ item, quantity: 1 }]);
        return;
      }
      const rewards = usedFor(item.base_id, quantity, (list) => player.pick('gifts', list));
      // No result means the item has no use. An empty list is different: the item is used up below
      // and nothing is given.
      if (!rewards) {
        refuse(player, '物品不可使用');
        return;
      }
      takeItems(player, [{ item, quantity }]);
      if (rewards.length) give(player, rewards, ITEMS[item.base_id].group === GROUP.gift ? ENoticeKind.popup : ENoticeKind.drops);
    },

    17017(player, { type, list }) {
      // Selling works from the backpack only; for other types sold stays undefined and the request
      // is refused.
      const sold = type === sellGoodsType.backpack ? player.storages.named(list) : undefined;
      // Checked for the whole list before anything is taken, so one item without a price stops the
      // sale.
      if (!sold?.every(({ item }) => priceOf(item.base_id))) {
        refuse(player, '物品不可出售');
        return;
      }
      // Each price is multiplied by its quantity, then equal goods are merged into one gain: 7
      // pieces at 800 coins make 5600.
      const earned = sold.flatMap(({ item, quantity }) => times([priceOf(item.base_id)!], quantity));
      takeItems(player, sold);
      give(player, merged(earned), ENoticeKind.drops);
      player.send(17017, { type });
    },

    17037(player, { id, select_id, num }) {
      const item = player.storages.find(id);
      // The choice must be among the gift's own options, so a client can't name an arbitrary
      // reward. Gifts without options end up with no choice.
      const choice = item && Object.values(ITEMS[item.base_id].select_items || {}).find(({ item_id }) => item_id === select_id);
      const isSound = item && choice && num >= 1 && item.quantity >= num;
      if (isSound) {
        takeItems(player, [{ item, quantity: num }]);
        // What the option holds counts per gift: two gifts with 5 each give 10.
        give(player, [{ base_id: select_id, num: choice.num * num }], ENoticeKind.popup);
      }
      // If the item itself is missing, choice is undefined too, and the answer is that the reward
      // doesn't exist.
      const refusal = isSound ? undefined : choice ? '物品数量不足' : '所选奖励不存在';
      player.send(17037, { ...answerTo(refusal), code: codeOf(refusal) });
    },

    17051(player, { id, num }) {
      const answer = (refusal: CodedRefusal, heroes: readonly number[] = []) => {
        const ids = heroes.map((base_id) => ({ base_id }));
        player.send(17051, { ...answerTo(refusal), err_code: codeOf(refusal), ids });
      };
      const needed = fragmentNeeds(id);
      if (!needed) return answer('该碎片不可合成');
      // Room is checked before spending, or fragments would be gone with no place for the heroes.
      if (!hasRoomFor(player, num)) return answer('武将背包已满');
      // The order matters: spend both checks and takes, so num has to be tested first.
      if (num < 1 || !spend(player, id, needed * num)) return answer('碎片不足，无法合成');
      // Each hero is picked separately, so one request can bring different heroes.
      const heroes = Array.from({ length: num }, () => heroOf(id, (list) => player.pick('heroes', list)));
      gainHeroes(player, heroes);
      player.did(EDeed.fusions, num);
      // VIP levels ask for a hero of five stars.
      if (ITEMS[id].star === 5) player.did(EAchieveType.synthHero, num);
      answer(undefined, heroes);
    },

    17055(player, { pieces_bid, num }) {
      const made = COMPOSITIONS['6'][pieces_bid];
      // Falls through to false without spending if there is no recipe or num is below 1. With 20
      // fragments a piece, num = 2 spends 40.
      const isPaid = made && num >= 1 && spend(player, pieces_bid, made.num * num);
      if (isPaid) give(player, [{ base_id: made.god_animal_id, num }], ERewardKind.compose);
      player.send(17055, answerTo(isPaid ? undefined : made ? '碎片不足，无法合成' : '该碎片不可合成'));
    },
  },
  words: {
    物品(player, id, num = 1) {
      // Each god animal is a thing of its own.
      const most = ITEMS[id]?.group === GROUP.artifact ? 100 : 100_000_000;
      // Unknown ids and amounts outside 1 to the limit give nothing and return undefined.
      if (!ITEMS[id] || num < 1 || num > most) return undefined;
      give(player, [{ base_id: id, num }], ENoticeKind.popup);
      return ITEMS[id].name;
    },
  },
};
