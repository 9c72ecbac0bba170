import { ENoticeKind, sellGoodsType, storageTypeGroup } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { COMPOSITIONS, ITEMS } from '../../world/items';
import { GROUP } from '../../world/items/goods';
import { fragmentNeeds, heroOf, merged, priceOf, usedFor } from '../goodsRules';
import type { ServerFeature } from '../ServerFeature';
import type { Player } from '../Player';
import { give, spend, takeItems } from '../wealth';
import { gainHeroes, hasRoomFor } from './heroes/roster';

/** Codes of the error texts. */
const ERROR = {
  missing: 1001001,
  tooFew: 1001002,
  unusable: 1001003,
  unsaleable: 1001004,
  noChoice: 1001014,
  tooFewFragments: 1001015,
  notComposable: 1001016,
  noRoomForHeroes: 2160001,
};
const YES = 1;
const NO = 0;

const refuse = (player: Player, code: number) => player.send(17099, { code });

export const pushStorage = (player: Player, storagetype: number) =>
  player.send(17000, { storagetype, items: player.storages.list(storagetype) }, storagetype);

/** The bag: what is in it, and what the player does with it. Replies change nothing: goods and money are pushed before. */
export const feature: ServerFeature = {
  replies: {
    17000: (player, { storagetype }) => pushStorage(player, storagetype),

    17008(player, { id, quantity }) {
      const item = player.storages.find(id);
      if (!item || quantity < 1 || item.quantity < quantity) {
        refuse(player, item ? ERROR.tooFew : ERROR.missing);
        return;
      }
      const rewards = usedFor(item.base_id, quantity, (list) => player.pick('gifts', list));
      if (!rewards) {
        refuse(player, ERROR.unusable);
        return;
      }
      takeItems(player, [{ item, quantity }]);
      if (rewards.length) give(player, rewards, ITEMS[item.base_id].group === GROUP.gift ? ENoticeKind.popup : ENoticeKind.drops);
    },

    17017(player, { type, list }) {
      const sold = list.map(({ id, quantity }) => ({ item: player.storages.find(id), quantity }));
      const isSound =
        type === sellGoodsType.backpack &&
        sold.length > 0 &&
        new Set(list.map(({ id }) => id)).size === list.length &&
        sold.every(({ item, quantity }) => item && quantity > 0 && item.quantity >= quantity && priceOf(item.base_id));
      if (!isSound) {
        refuse(player, ERROR.unsaleable);
        return;
      }
      const goods = sold.map(({ item, quantity }) => ({ item: item!, quantity }));
      const earned = goods.map(({ item, quantity }) => {
        const { base_id, num } = priceOf(item.base_id)!;
        return { base_id, num: num * quantity };
      });
      takeItems(player, goods);
      give(player, merged(earned), ENoticeKind.drops);
      player.send(17017, { type });
    },

    17037(player, { id, select_id, num }) {
      const item = player.storages.find(id);
      const choice = item && Object.values(ITEMS[item.base_id].select_items || {}).find(({ item_id }) => item_id === select_id);
      if (!item || !choice || num < 1 || item.quantity < num) {
        player.send(17037, { res: NO, code: choice ? ERROR.tooFew : ERROR.noChoice });
        return;
      }
      takeItems(player, [{ item, quantity: num }]);
      give(player, [{ base_id: select_id, num: choice.num * num }], ENoticeKind.popup);
      player.send(17037, { res: YES, code: 0 });
    },

    17051(player, { id, num }) {
      const needed = fragmentNeeds(id);
      const refuseHeroes = (err_code: number) => player.send(17051, { res: NO, err_code, ids: [] });
      if (!needed) return refuseHeroes(ERROR.notComposable);
      if (!hasRoomFor(player, num)) return refuseHeroes(ERROR.noRoomForHeroes);
      if (num < 1 || !spend(player, id, needed * num)) return refuseHeroes(ERROR.tooFewFragments);
      const heroes = Array.from({ length: num }, () => heroOf(id, (list) => player.pick('heroes', list)));
      gainHeroes(player, heroes);
      player.send(17051, { res: YES, err_code: 0, ids: heroes.map((base_id) => ({ base_id })) });
    },

    17055(player, { pieces_bid, num }) {
      const made = COMPOSITIONS['6'][pieces_bid];
      if (!made || num < 1 || !spend(player, pieces_bid, made.num * num)) {
        player.send(17055, { res: NO, msg: made ? '碎片不足，无法合成' : '该碎片不可合成' });
        return;
      }
      give(player, [{ base_id: made.god_animal_id, num }], ERewardKind.compose);
      player.send(17055, { res: YES, msg: '' });
    },
  },
  // After a lost connection the client doesn't ask for its storages again.
  welcome(player) {
    pushStorage(player, storageTypeGroup.backpack);
    pushStorage(player, storageTypeGroup.godAnimal);
  },
  words: {
    物品(player, id, num = 1) {
      // Each god animal is a thing of its own.
      const most = ITEMS[id]?.group === GROUP.artifact ? 100 : 100_000_000;
      if (!ITEMS[id] || num < 1 || num > most) return undefined;
      give(player, [{ base_id: id, num }], ENoticeKind.popup);
      return ITEMS[id].name;
    },
  },
};
