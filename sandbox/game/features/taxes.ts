import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { TIERS, taxTable } from '../../world/taxes';
import type { ServerFeature } from '../ServerFeature';
import { give, spend } from '../wealth';

const REWARDS = Object.values(taxTable()['2']);

export const feature: ServerFeature = {
  replies: {
    30701: (session) => session.send(30701, session.player!.taxes.at(session.world.now())),

    30702(session, { type }) {
      const { taxes: state, role } = session.player!;
      const tier = state.at(session.world.now()).tax_list.find((one) => one.type === type);
      const refuse = (msg: string) => session.send(30702, { res: 0, msg, type, left_times: tier?.left_times ?? 0 });
      if (!tier?.left_times) return refuse('本轮征收次数已用完');
      const price = TIERS[type - 1].price;
      if (price && !spend(session, PropsConst.BASE_ID_GOLD, price)) return refuse('元宝不足');
      const reward = REWARDS.find((row) => row.type === type && role.lev >= row.level_lower && role.lev <= row.level_upper);
      give(session, [{ base_id: PropsConst.BASE_ID_ICON, num: reward?.award['0'].num ?? 0 }], ENoticeKind.drops);
      session.send(30702, { res: 1, msg: '', type, left_times: state.take(type) });
    },
  },
};
