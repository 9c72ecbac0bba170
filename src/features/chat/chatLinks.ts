import { int64 } from '../../net/int64';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { doors } from '../../player/main/doors';
import { TipsCtrl } from '../../player/tips/TipsCtrl';
import { ChatCtrl } from './ChatCtrl';

type Follow = (...fields: string[]) => void;

const lookAtFight: Follow = (record) => ChatCtrl.getInstance().lookRecord(int64.from(record));

/** What a tap on words in a line does, by the link's tag. */
const LINKS: Readonly<Record<string, Follow>> = {
  handle_1: (handle, argument) => doors.handles[Number(handle)]?.(argument),
  open_1(openId) {
    ChatCtrl.getInstance().closeChatMainUi();
    ChatCtrl.getInstance().openHandler(Number(openId));
  },
  item_show(baseId) {
    const row = PropsCtrl.getInstance().getItemDataConfigByBaseId(Number(baseId));
    if (row) BackpackCtrl.getInstance().showItemTips([], row);
  },
  equip_show(baseId) {
    const tips = TipsCtrl.getInstance();
    tips.showEquipTips(tips.getEquipTipsDataByData({ base_id: Number(baseId) }));
  },
  share_running: lookAtFight,
  qiecuo_share: lookAtFight,
  hero_share: (query, platform, zone) => ChatCtrl.getInstance().send12091(platform, Number(zone), Number(query)),
};
/** What players show each other; on the system's own tab nothing of it leads anywhere. */
const SHOWN = ['share_running', 'qiecuo_share', 'hero_share'];

export function followLink(link: string, isSystemTab = false): void {
  const [tag, ...fields] = link.split(',');
  if (Object.hasOwn(LINKS, tag) && !(isSystemTab && SHOWN.includes(tag))) LINKS[tag](...fields);
}
