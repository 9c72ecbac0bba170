import type { BoxAwardItem } from '../../common/global/GlobalCtrl';
import type { AwardList, OrEmpty } from '../../common/tables/playerTables';
import { PropsCtrl } from '../items/PropsCtrl';
import { rewardsIn } from '../items/RewardVo';

/** What a table's list gives, as previews show it. */
export const boxGoods = (award: OrEmpty<AwardList> | undefined): BoxAwardItem[] =>
  rewardsIn(award).map(({ base_id: itemId, quantity: count }) => ({
    itemId,
    count,
    data: PropsCtrl.getInstance().getItemDataConfigByBaseId(itemId),
  }));
