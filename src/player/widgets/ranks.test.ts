/*
 * Checks the lines of rankings and rank rewards by what their labels and pictures hold once
 * filled: medals against numbers, reused rows, and the player's own line.
 */
import { expect, it } from 'vitest';
import { useGame } from '../../../test/game';
import { RoleInfo } from '../../common/global/RoleInfo';
import { lookType } from '../looks/SettingConst';
import { RoleCtrl } from '../role/RoleCtrl';
import { type Ranked, RankedPlayer, rankRow } from './RankedPlayer';
import { places, RankReward } from './RankReward';

useGame({ item_data: {} });

// After the case's name come the first and last place, then the expected picture and text. Place 3
// gets a medal and no text, place 4 only its number.
it.each([
  ['a medal', 3, 3, ['sys_icon_pm03', '']],
  ['its number', 4, 4, [undefined, '4']],
  ['all its places', 1, 10, [undefined, '1-10']],
  ['no place', 0, 0, [undefined, '未上榜']],
])('a reward is for %s', (_, from, to, shown) => {
  const line = new RankReward();
  line.show({ rank: places(from, to), rewards: [] });
  expect([line.rankImg.source, line.rankLab.text]).toEqual(shown);
});

/**
 * Runs without text are left out, so a value without a small prefix compares as a single run.
 */
const shownBy = ({ rankLab, officeImg, nameLab, titleImg, valueLab }: RankedPlayer) => [
  rankLab.text,
  officeImg.icon,
  nameLab.text,
  titleImg.icon,
  valueLab.runs.filter(({ text }) => text),
];
const looks = [
  [lookType.title, 3000005],
  [lookType.vip, 3],
].map(([key, val]) => ({ key, val, str: '' }));

// The second entry has no looks, so office and title must fall back instead of keeping 3 and
// 3000005, and its score of 0 must still be shown.
it('a row that is used again keeps nothing of the player before', () => {
  const Row = rankRow<Omit<Ranked, 'value'> & { score: number }>((entry) => ({ ...entry, value: `积分：${entry.score}\n12层` }));
  const row = new Row();
  row.data = { rank: 12, name: '关羽', looks, score: 7 };
  const values = (score: string) => [{ text: '积分：', size: 18 }, { text: `${score}\n12层` }];
  expect(shownBy(row.line)).toEqual(['12', 'office/3.png', '关羽', 'designation/3000005.png', values('7')]);
  row.data = { rank: 1, name: '张飞', score: 0 };
  expect(shownBy(row.line)).toEqual(['', 'office/0.png', '张飞', '', values('0')]);
});

// `showOwn` gets only rank and value; name and looks have to come from the role data, which is
// therefore set first.
it('the own line knows who plays', () => {
  RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { name: '刘备', looks });
  const line = new RankedPlayer();
  line.showOwn(0, 5);
  expect(shownBy(line)).toEqual(['未上榜', 'office/3.png', '刘备', 'designation/3000005.png', [{ text: '5' }]]);
});
