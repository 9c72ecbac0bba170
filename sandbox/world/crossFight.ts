import { type CrossFightRow, type CrossFightTable, crossfightData } from '../../src/features/crossFight/crossFightTables';
import { byKey } from './awards';
import { sample } from './sample';

const ROWS: CrossFightRow[] = [
  {
    type: 1,
    fin: 1,
    cond1: 108,
    cond1_txt: '世界等级108级开启',
    cond2_txt: '分组内足够8个服务器',
    bgImg: 'kf_bg_zl',
    up_txt: '暂未开启',
    down_txt: '每周六晚9点开启',
  },
  { type: 2, fin: 0, cond1: '', cond1_txt: '', cond2_txt: '', bgImg: 'kf_bg_dw', up_txt: '', down_txt: '' },
];

/** What several servers fight out with each other. */
export const crossfightTable = (): CrossFightTable => ({
  crossfight: byKey(
    ROWS,
    ({ type }) => type,
    (row) => row,
  ),
});

export const tables = [sample(crossfightData, crossfightTable)];
