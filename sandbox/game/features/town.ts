import { EWQSAwardState, EWQSOperateType } from '../../../src/player/main/NCityConst';
import { wqsAwards } from '../../../src/features/mainscreen/city/wqsAwards';
import { ENoticeKind } from '../../../src/player/bag/BackpackConst';
import { answerTo } from '../answers';
import { dayOf } from '../Clock';
import { partOf } from '../Player';
import type { ServerFeature } from '../ServerFeature';
import { give } from '../wealth';

/** Today's gift for players from the app store. */
const storeGift = partOf(() => ({ status: EWQSAwardState.notLink }), dayOf);

/** The daily gift of the app store's players. */
export const feature: ServerFeature = {
  replies: {
    31005(player, { type }) {
      const state = storeGift(player);
      if (type === EWQSOperateType.openLink && state.status === EWQSAwardState.notLink) state.status = EWQSAwardState.canGain;
      const claims = type === EWQSOperateType.gainAward;
      const refusal = claims && state.status !== EWQSAwardState.canGain ? '奖励已经领取' : undefined;
      if (claims && !refusal) {
        state.status = EWQSAwardState.hasGain;
        give(player, wqsAwards, ENoticeKind.popup);
      }
      player.send(31005, { ...answerTo(refusal), status: state.status });
    },
  },
};
