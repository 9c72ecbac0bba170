import { EWQSAwardState, EWQSOperateType } from '../../../src/player/main/NCityConst';
import { wqsAwards } from '../../../src/mainscreen/city/wqsAwards';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';

/** The questionnaire that is open, and the daily gift of the app store's players. */
export const feature: ServerFeature = {
  replies: {
    11141: (session) =>
      session.send(11141, { open: 1, start_time: session.world.openedAt, end_time: session.world.now() + 86_400, status: 0 }),

    31005(session, { type }) {
      const { town: state } = session.player!;
      if (type === EWQSOperateType.openLink && state.storeGift === EWQSAwardState.notLink)
        state.storeGift = EWQSAwardState.canGain;
      const claims = type === EWQSOperateType.gainAward;
      const res = !claims || state.storeGift === EWQSAwardState.canGain ? 1 : 0;
      if (claims && res) {
        state.storeGift = EWQSAwardState.hasGain;
        give(session, wqsAwards, ENoticeKind.popup);
      }
      session.send(31005, { res, msg: res ? '' : '奖励已经领取', status: state.storeGift });
    },
  },
};
