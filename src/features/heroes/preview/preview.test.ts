import { expect, it, vi } from 'vitest';
import { useGame } from '../../../../test/game';
import { useTime } from '../../../../test/time';
import { tap, useViews } from '../../../../test/views';
import { ResMgr } from '../../../core/resources/ResMgr';
import { ViewConst } from '../../../core/views/ViewConst';
import { ViewMgr } from '../../../core/views/ViewMgr';
import { loader } from '../../../engine/resources/Loader';
import { HeroConst } from '../../../player/heroes/HeroConst';
import { HeroCtrl } from '../../../player/heroes/HeroCtrl';
import { HeroPreviewUi } from './HeroPreviewUi';

const row = (name: string, star: number) => ({ name, star, realm: 2, position2: '近身', position3: '' });
const heroes = HeroCtrl.getInstance();
useGame({ hero_data: { heroQuality: {}, heroBase: { 4: row('徐庶', 4), 5: row('关羽', 5) } } }, heroes);
const views = useViews();
const pass = useTime();

/** Who was shown, and the ends of lists. */
let seen: string[];
let window: HeroPreviewUi;
heroes.addEventListener(HeroConst.PREVIEW_LIST_END, () => seen.push('end'));

/** Pictures can't be had as often as this; a player looks at each hero so long. */
function start(list: number[], { failures = 0, patience = 200 } = {}): void {
  seen = [];
  ResMgr.getInstance().destroyUiViewRes(ViewConst.heroPreviewUi);
  vi.spyOn(loader, 'getResByUrl').mockImplementation((url, _type, done) => done(failures-- > 0 ? undefined : {}, url));
  vi.spyOn(loader, 'getResAsync').mockImplementation((key, done) => done({}, key));
  vi.spyOn(ViewMgr.getInstance(), 'showView').mockImplementation((id, _pictures, fill) => {
    window = views.show(HeroPreviewUi, id);
    fill?.();
    pass(patience);
    seen.push(window.nameLabel.text);
    return window;
  });
  heroes.showPreviewList(list);
}

it('the pictures for an expected hero are there before he steps forward, and go again when he does not', () => {
  const ui = () => Object.keys(ResMgr.getInstance().holds.ui);
  vi.spyOn(loader, 'getResByUrl').mockImplementation((url, _type, done) => done({}, url));
  vi.spyOn(loader, 'getResAsync').mockImplementation((key, done) => done({}, key));
  heroes.previews.prepare(5);
  expect(ui()).toEqual(['hero/js_pic_5x.jpg', 'heroPreview.json']);
  pass(20_000);
  expect(ui()).toHaveLength(2);
  pass(11_000);
  expect(ui()).toEqual([]);
});

it('heroes step forward one by one, each on the card of its rank, and then whoever waits hears of it', () => {
  const list = [4, 5, 77, 4];
  start(list);
  const cards = [1, 2, 3].map(() => {
    const card = [window.cardImg.source, window.txtBg.visible];
    tap(window.okBtn);
    return card;
  });
  expect(cards).toEqual([
    ['js_pic_a1', false],
    ['js_pic_a2', true],
    ['js_pic_a1', false],
  ]);
  expect([seen, list]).toEqual([['徐庶', '关羽', '徐庶', 'end'], []]);
});

it.each([
  ['nobody', [], 0, ['end']],
  ['0 before others', [0, 4], 0, ['end']],
  ['whose pictures fail', [4, 5], 1, ['关羽']],
  ['all of whose pictures fail', [4, 5], 2, ['end']],
])('goes on past heroes that cannot be shown: %s', (_, list, failures, expected) => {
  start(list, { failures });
  expect(seen).toEqual(expected);
});

it('a tap before the card has turned goes on at once', () => {
  start([4], { patience: 0 });
  tap(window.okBtn);
  expect(seen).toEqual(['', 'end']);
});
