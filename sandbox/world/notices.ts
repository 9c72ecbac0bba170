/** System notices: which style each kind has, and which chat channel keeps a style's lines. */
import { noticeData, type NoticeTable } from '../../src/features/chat/chatTables';
import { byKey } from './awards';
import { sample } from './sample';

const TYPES: [type: number, style: number][] = [
  [1, 0],
  [2, 0],
  [3, 106],
  [4, 105],
  [5, 0],
  [6, 110],
  [7, 106],
  [8, 106],
  [9, 0],
  [10, 108],
  [11, 0],
  [12, 104],
  [13, 106],
  [14, 109],
  [22, 103],
  [32, 100],
  [41, 101],
  [42, 101],
];

const STYLES: [id: number, name: string, prefix: number, channel: number][] = [
  [100, '军团消息', 4, 4],
  [101, '队伍消息', 2, 2],
  [103, '场景消息', 3, 3],
  [104, '世界消息', 1, 1],
  [105, '传闻', 100, 101],
  [106, '个人提示', 11, 11],
  [108, '世界传闻', 100, 1],
  [109, '答题', 102, 1],
  [110, '世界公告', 101, 1],
];

const noticeTable = (): NoticeTable => ({
  get_notice_type_data: byKey(
    TYPES,
    ([type]) => type,
    ([id, notcie_style_id]) => ({ id, notcie_style_id, center_style_id: 0, low_stype_id: 0 }),
  ),
  get_notice_style_data: byKey(
    STYLES,
    ([id]) => id,
    ([id, name, prefix, channel]) => ({ id, name, prefix, notice: `[${channel}]` }),
  ),
});

export const tables = [sample(noticeData, noticeTable)];
