import { expect, it } from 'vitest';
import { receive, useGame } from '../../../test/game';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { ViewConst } from '../../core/views/ViewConst';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import { RoleInfo } from '../../common/global/RoleInfo';
import { TaxesLevyCtrl } from './TaxesLevyCtrl';
import { TaxesLevyUi } from './TaxesLevyUi';

const taxes = TaxesLevyCtrl.getInstance();
const award = (num: number) => ({ 0: { type: 'gain', label: 'coin', num } });
const log = useGame(
  {
    tax_data: {
      2: {
        1: { type: 1, level_lower: 1, level_upper: 5, award: award(10) },
        2: { type: 1, level_lower: 6, level_upper: 10, award: award(20) },
      },
    },
  },
  taxes,
);

const views = useViews();
const pass = useTime();

const state = (...left: number[]) =>
  receive(30701, { left_refresh_time: 0, tax_list: left.map((left_times, i) => ({ type: i + 1, left_times })) });
const levied = (res: number, type: number, left_times: number) =>
  receive(30702, { res, msg: res ? '' : 'refused', type, left_times });
const isRed = () => taxes.getCurlModel().getRedStatus();

it('only a free levy is worth a red dot, and it goes with the levy', () => {
  levied(1, 1, 1);
  expect(isRed()).toBe(false);
  state(0, 3, 3);
  expect(isRed()).toBe(false);
  state(1, 3, 3);
  levied(0, 1, 0);
  expect([isRed(), log.tips]).toEqual([true, ['refused']]);
  levied(2, 1, 0);
  const left = taxes.getCurlModel().state?.tax_list.map(({ left_times }) => left_times);
  expect([isRed(), left]).toEqual([false, [0, 3, 3]]);
});

it('a levy grows with the role', () => {
  const levy = [5, 6, 11].map((lev) => {
    RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev });
    return taxes.getCurlModel().getTaxesAwardByTypeAndLev(1)?.num;
  });
  expect(levy).toEqual([10, 20, undefined]);
});

it('a levy waits for the answer to the last one', () => {
  const popup = views.show(TaxesLevyUi, ViewConst.taxesLevyUi);
  const levy = (tier: number) => tap(popup.group.getChildByName(`tier${tier}`)!.getChildByName('levyBtn')!);
  levy(2);
  pass(1500);
  levy(2);
  levied(1, 2, 1);
  levy(3);
  const levies = log.sent.filter(([id]) => id === 30702).map(([, data]) => data);
  expect(levies).toEqual([{ type: 2 }, { type: 3 }]);
});
