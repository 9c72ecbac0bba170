import { describe, expect, it } from 'vitest';
import '../../../test/doors';
import { catalogue, heard, useGame } from '../../../test/game';
import { ViewConst } from '../../core/views/ViewConst';
import { BackpackConst, type ItemTipRequest } from '../bag/BackpackConst';
import { BackpackCtrl } from '../bag/BackpackCtrl';
import { GetWayCtrl } from './GetWayCtrl';

const ways = GetWayCtrl.getInstance();
const place = (value: number) => ({ value, name: `place ${value}`, is_recommend: 0 });
const log = useGame({
  client_data: { 1: { 140: place(14), 250: place(21), 500: place(34) } },
  item_data: catalogue({ 4: { link: '250' } }),
});

it.each([
  [250, 21],
  ['250', 21],
  [0, undefined],
  [15, undefined],
])('key %j leads to %j', (key, value) => {
  expect(ways.getGetWayDataByKey(key)?.value).toBe(value);
});

describe('following a way', () => {
  it.each([
    ['what is built', 500, [ViewConst.backpackSystemUi], []],
    ['what is not open yet', 140, [], ['暂未开放']],
    ['nowhere', 7, [], []],
  ])('to %s closes the tips', (_, key, opened, tips) => {
    ways.getWayHandler(ways.getGetWayDataByKey(key));
    expect(log.closed).toEqual(expect.arrayContaining([ViewConst.backpackNormalItemTips, ViewConst.backpackDebrisTipsUi]));
    expect([log.opened, log.tips]).toEqual([opened, tips]);
  });

  it('starts at the tip of what is missing, its places unfolded', () => {
    const requests = heard(BackpackCtrl.getInstance(), BackpackConst.BACKPACK_SET_ITEM_NORMAL_TIPS);
    ways.showGetWayUi(undefined);
    ways.showGetWayUi(4);
    expect(requests).toHaveLength(1);
    expect(requests[0][1]).toMatchObject({ itemdata: [], is_open_getWay: true } satisfies Partial<ItemTipRequest>);
  });
});
