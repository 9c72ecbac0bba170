import { ENoticeKind, sellGoodsType, storageTypeGroup } from '../../../src/player/bag/BackpackConst';
import { ERewardKind } from '../../../src/player/bag/HeldRewards';
import { COMPOSITIONS, ITEMS } from '../../world/items';
import { GROUP } from '../../world/items/goods';
import { fragmentNeeds, heroOf, merged, priceOf, usedFor } from '../goodsRules';
import type { ServerFeature } from '../ServerFeature';
import type { Session } from '../Session';
import { give, spend, takeItems } from '../wealth';

/** Codes of the error texts. */
const ERROR = {
  missing: 1001001,
  tooFew: 1001002,
  unusable: 1001003,
  unsaleable: 1001004,
  noChoice: 1001014,
  tooFewFragments: 1001015,
  notComposable: 1001016,
};
const YES = 1;
const NO = 0;

const refuse = (session: Session, code: number) => session.send(17099, { code });

export const pushStorage = (session: Session, storagetype: number) =>
  session.send(17000, { storagetype, items: session.player?.storages.list(storagetype) ?? [] });

/** The bag: what is in it, and what the player does with it. Replies change nothing: goods and money are pushed before. */
export const feature: ServerFeature = {
  replies: {
    17000: (session, { storagetype }) => pushStorage(session, storagetype),

    17008(session, { id, quantity }) {
      const item = session.player?.storages.find(id);
      if (!item || quantity < 1 || item.quantity < quantity) {
        refuse(session, item ? ERROR.tooFew : ERROR.missing);
        return;
      }
      const rewards = usedFor(item.base_id, quantity);
      if (!rewards) {
        refuse(session, ERROR.unusable);
        return;
      }
      takeItems(session, [{ item, quantity }]);
      if (rewards.length)
        give(session, rewards, ITEMS[item.base_id].group === GROUP.gift ? ENoticeKind.popup : ENoticeKind.drops);
    },

    17017(session, { type, list }) {
      const sold = list.map(({ id, quantity }) => ({ item: session.player?.storages.find(id), quantity }));
      const isSound =
        type === sellGoodsType.backpack &&
        sold.length > 0 &&
        new Set(list.map(({ id }) => id)).size === list.length &&
        sold.every(({ item, quantity }) => item && quantity > 0 && item.quantity >= quantity && priceOf(item.base_id));
      if (!isSound) {
        refuse(session, ERROR.unsaleable);
        return;
      }
      const goods = sold.map(({ item, quantity }) => ({ item: item!, quantity }));
      const earned = goods.map(({ item, quantity }) => {
        const { base_id, num } = priceOf(item.base_id)!;
        return { base_id, num: num * quantity };
      });
      takeItems(session, goods);
      give(session, merged(earned), ENoticeKind.drops);
      session.send(17017, { type });
    },

    17037(session, { id, select_id, num }) {
      const item = session.player?.storages.find(id);
      const choice = item && Object.values(ITEMS[item.base_id].select_items || {}).find(({ item_id }) => item_id === select_id);
      if (!item || !choice || num < 1 || item.quantity < num) {
        session.send(17037, { res: NO, code: choice ? ERROR.tooFew : ERROR.noChoice });
        return;
      }
      takeItems(session, [{ item, quantity: num }]);
      give(session, [{ base_id: select_id, num: choice.num * num }], ENoticeKind.popup);
      session.send(17037, { res: YES, code: 0 });
    },

    17051(session, { id, num }) {
      const needed = fragmentNeeds(id);
      if (!needed || num < 1 || !spend(session, id, needed * num)) {
        session.send(17051, { res: NO, err_code: needed ? ERROR.tooFewFragments : ERROR.notComposable, ids: [] });
        return;
      }
      session.send(17051, { res: YES, err_code: 0, ids: Array.from({ length: num }, () => ({ base_id: heroOf(id) })) });
    },

    17055(session, { pieces_bid, num }) {
      const made = COMPOSITIONS['6'][pieces_bid];
      if (!made || num < 1 || !spend(session, pieces_bid, made.num * num)) {
        session.send(17055, { res: NO, msg: made ? '碎片不足，无法合成' : '该碎片不可合成' });
        return;
      }
      give(session, [{ base_id: made.god_animal_id, num }], ERewardKind.compose);
      session.send(17055, { res: YES, msg: '' });
    },
  },
  words: {
    物品(session, id, num = 1) {
      if (!ITEMS[id] || !(num > 0)) return undefined;
      give(session, [{ base_id: id, num }], ENoticeKind.popup);
      return ITEMS[id].name;
    },
  },
};

/** After a reconnect the client doesn't ask for its storages again. */
export const pushStorages = (session: Session) => {
  pushStorage(session, storageTypeGroup.backpack);
  pushStorage(session, storageTypeGroup.godAnimal);
};
