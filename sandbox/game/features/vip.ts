import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { PropsConst } from '../../../src/player/items/PropsConst';
import { vipTable } from '../../world/vip';
import type { ServerFeature } from '../ServerFeature';
import { give, setRole } from '../wealth';

const TASKS = vipTable()['3'];

export const feature: ServerFeature = {
  replies: {
    12401(session) {
      const { role, vip: state } = session.player!;
      session.send(12401, { vip_lv: role.vip_lev, task_list: state.at(role.vip_lev), buy_list: [] });
    },

    12403(session, { task_id }) {
      const isClaimed = session.player!.vip.claim(task_id);
      if (isClaimed) {
        const { num = 0 } = TASKS[task_id].award['0'];
        give(session, [{ base_id: PropsConst.BASE_ID_GOLD, num }], ENoticeKind.popup);
      }
      session.send(12403, { res: isClaimed ? 1 : 0, msg: isClaimed ? '' : '任务尚未完成', task_id });
    },

    12405(session, { vip_lev }) {
      const { role, vip: state } = session.player!;
      const isReached = vip_lev === role.vip_lev + 1 && !state.at(role.vip_lev).length;
      if (isReached) setRole(session, { vip_lev });
      session.send(12405, { res: isReached ? 1 : 0, msg: isReached ? '' : '任务尚未全部完成', vip_lev });
    },
  },
};
