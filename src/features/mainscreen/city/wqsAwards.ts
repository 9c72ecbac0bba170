import type { AwardEntry } from '../../../common/tables/playerTables';

const gain = (base_id: number, num: number) => ({ type: 'gain', label: 'item', base_id, bind: 1, num }) satisfies AwardEntry;

/** What players who start the game from the app store get every day. */
export const wqsAwards = [gain(2, 10), gain(1000050, 10), gain(13, 2000), gain(4, 8000)];

export const WQS_PICTURES = ['city/sys_bg_line05.png', 'city/xh_artf_wqstq.png'];
