/** System notices: which style each kind has, and which chat channel keeps a style's lines. */
import { tableOf } from '../../src/core/table';
import type { NoticeTable } from '../../src/player/looks/lookTables';
import { byKey } from './awards';
import { sample } from './sample';

const TYPES: [type: number, style: number][] = [
  [1, 0], [2, 0], [3, 106], [4, 105], [5, 0], [6, 110], [7, 106], [8, 106], [9, 0], [10, 108], [11, 0], [12, 104], [13, 106],
];

const STYLES: [id: number, name: string, prefix: number, channel: number][] = [
  [104, '世界消息', 1, 1], [105, '传闻', 100, 101], [106, '个人提示', 11, 11], [108, '世界传闻', 100, 1], [110, '世界公告', 101, 1],
];

const noticeTable = (): NoticeTable => ({
  get_notice_type_data: byKey(TYPES, ([type]) => type, ([id, notcie_style_id]) =>
    ({ id, notcie_style_id, center_style_id: 0, low_stype_id: 0 })),
  get_notice_style_data: byKey(STYLES, ([id]) => id, ([id, name, prefix, channel]) =>
    ({ id, name, prefix, notice: `[${channel}]` })),
});

export const tables = [sample(tableOf<NoticeTable>('notice_data'), noticeTable)];
