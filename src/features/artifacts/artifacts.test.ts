import { beforeEach, expect, it, vi } from 'vitest';
import { contentOf } from '../../../sandbox/world/tables';
import { goods, heard, receive, useGame } from '../../../test/game';
import '../../../test/doors';
import { useTime } from '../../../test/time';
import { tap, useViews } from '../../../test/views';
import { AttrNameConst } from '../../common/global/AttrNameConst';
import { RoleInfo } from '../../common/global/RoleInfo';
import { type ClientTables, setClientTables } from '../../core/clientTables';
import { ViewConst } from '../../core/views/ViewConst';
import { ViewMgr } from '../../core/views/ViewMgr';
import type { Node } from '../../engine/display/Node';
import { Touch, TouchEvent } from '../../engine/events/TouchEvent';
import { BackpackCtrl } from '../../player/bag/BackpackCtrl';
import { doors } from '../../player/main/doors';
import { PropsCtrl } from '../../player/items/PropsCtrl';
import { RoleCtrl } from '../../player/role/RoleCtrl';
import type { GodAnimalListEntry, GodAnimalPosEntry } from './artifactRecords';
import { FragmentMeltUi } from './FragmentMeltUi';
import { EArtifactPage, GodAnimalConst } from './GodAnimalConst';
import { GodAnimalCtrl } from './GodAnimalCtrl';
import { GodAnimalCultivateUi } from './GodAnimalCultivateUi';
import { GodAnimalDebrisListUi } from './GodAnimalDebrisListUi';
import { GodAnimalListUi } from './GodAnimalListUi';
import { GodAnimalLottoUi } from './GodAnimalLottoUi';
import { GodAnimalMainUi } from './GodAnimalMainUi';
import { GodAnimalMeltUi } from './GodAnimalMeltUi';
import { GodAnimalResolveUi } from './GodAnimalResolveUi';

const artifacts = GodAnimalCtrl.getInstance();
const TABLES = ['item_data', 'god_animal_data', 'search_artifact_data', 'comb_data', 'skill_data'];
const log = useGame(
  Object.fromEntries(TABLES.map((name) => [name, contentOf(name)])),
  artifacts,
  BackpackCtrl.getInstance(),
  RoleCtrl.getInstance(),
);
const views = useViews();
const pass = useTime();

const [STAFF, UMBRELLA, GOURD, MIRROR, SWORD] = [13020010, 13020020, 13030010, 13030020, 13040030];
const COLOURS: Readonly<Record<number, number>> = { [STAFF]: 2, [UMBRELLA]: 2, [GOURD]: 3, [MIRROR]: 3, [SWORD]: 4 };
const PIECES = STAFF + 1_000_000;
const SOUL = 1000260;
const COMPASS = 1000240;

/** An artifact of the player. */
const artifact = (id: number, kind: number, lev = 1, star = 0) => {
  const exattr = [
    [5, lev],
    [6, star],
  ].map(([type, value]) => ({ type, target: 0, value, desc: '' }));
  return goods(id, kind, 1, { color: COLOURS[kind], exattr });
};
const own = (...list: ReturnType<typeof artifact>[]) => receive(17000, { storagetype: 4, items: list });
const carry = (...list: ReturnType<typeof goods>[]) => receive(17000, { storagetype: 2, items: list });
const place = (...ids: number[]) => receive(31301, { list: ids.map((id, i) => ({ id, pos: i + 1 })) });
const asked = (id: number) => log.sent.filter(([one]) => one === id).map(([, data]) => data);

let role: RoleInfo;
beforeEach(() => {
  setClientTables({ isGuiding: () => false } as ClientTables);
  role = RoleCtrl.getInstance().roleData = Object.assign(new RoleInfo(), { lev: 85, knife_stone: 0, gold: 0 });
  carry();
  own();
  log.sent.length = 0;
});

it('who is old enough asks for his artifacts, and once more with his next level', () => {
  const gain = (lev: number) => {
    role.lev = lev - 1;
    receive(12001, { attrs: [{ key: -10, val: lev }] });
  };
  const questions = () => [31301, 31302, 31401].map((id) => asked(id).length);
  role.lev = 79;
  artifacts.reqDataBeforeEnter();
  expect(questions()).toEqual([0, 0, 0]);
  for (const level of [79, 80, 81]) gain(level);
  expect(questions()).toEqual([1, 1, 1]);
});

it('no place looks empty before the server has told what stands there', () => {
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockReturnValue(true);
  const told = heard(artifacts, GodAnimalConst.SET_GOD_ANIMAL_UI_DATA);
  own(artifact(1, SWORD));
  artifacts.exeGodAnimalUi();
  place(1);
  const seen = told.map(([, entries]) => (entries as GodAnimalPosEntry[]).map((entry) => entry.artifact?.id ?? 'empty'));
  expect(seen.slice(0, -1).flat()).toEqual([]);
  expect(seen.at(-1)!.slice(0, 2)).toEqual([1, 'empty']);
});

it('a level that opens a place shows it at once, with its dot', () => {
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((id) => id === ViewConst.godAnimalUi);
  const told = heard(artifacts, GodAnimalConst.SET_GOD_ANIMAL_UI_DATA);
  own(artifact(1, SWORD, 200, 5), artifact(2, GOURD, 200, 5), artifact(3, STAFF));
  const dots = (lev: number) => {
    receive(12001, { attrs: [{ key: AttrNameConst.Player_Level, val: lev }] });
    return (told.at(-1)![1] as GodAnimalPosEntry[]).map(({ is_open, red }) => is_open && red);
  };
  place(1, 2);
  expect([dots(89), dots(90)]).toEqual([
    [false, false, false],
    [false, false, true, false],
  ]);
});

it('a place is red when something better could stand there, or its artifact can grow', () => {
  const { dots } = artifacts;
  const cases: [
    what: string,
    red: boolean,
    list: ReturnType<typeof artifact>[],
    placed: number[],
    stones?: number,
    souls?: number,
  ][] = [
    ['empty, and somebody is free', true, [artifact(1, STAFF)], []],
    ['empty, and only twins are free', false, [artifact(1, STAFF), artifact(2, STAFF)], [1]],
    ['a rarer kind', true, [artifact(1, STAFF), artifact(2, GOURD), artifact(3, MIRROR)], [1, 2]],
    ['a rarer kind that stands already', false, [artifact(1, STAFF), artifact(2, GOURD), artifact(3, GOURD)], [1, 2]],
    ['a twin with a star', true, [artifact(1, STAFF), artifact(2, GOURD), artifact(3, GOURD, 1, 1)], [1, 2]],
    ['as good is not better', false, [artifact(1, GOURD), artifact(2, STAFF), artifact(3, UMBRELLA)], [1, 2]],
    ['a level can be paid', true, [artifact(1, STAFF), artifact(2, GOURD)], [1, 2], 200],
    ['not at the highest level', false, [artifact(1, STAFF, 200), artifact(2, GOURD, 200)], [1, 2], 1e9],
    ['a star can be paid', true, [artifact(1, STAFF), artifact(2, GOURD), artifact(3, STAFF)], [1, 2], 0, 5],
    ['not with a copy that was raised', false, [artifact(1, STAFF), artifact(2, GOURD), artifact(3, STAFF, 2)], [1, 2], 0, 5],
  ];
  const seen = cases.map(([what, , list, placed, stones = 0, souls = 0]) => {
    role.knife_stone = stones;
    carry(goods(50, SOUL, souls));
    own(...list);
    place(...placed);
    return [what, Object.values(dots.red_data.pos_red).includes(true)];
  });
  expect(seen).toEqual(cases.map(([what, isRed]) => [what, isRed]));

  const pieces = (...quantities: number[]) => {
    carry(...quantities.map((quantity, i) => goods(60 + i, 14020010, quantity)));
    return dots.red_data.my_red;
  };
  expect([pieces(12, 12), pieces(20)]).toEqual([false, true]);
  receive(17002, { storagetype: 2, items: [{ id: 60 }] });
  expect(dots.red_data.my_red, 'the last ones have gone').toBe(false);
});

it('attributes follow level and star; a star costs copies that are new and stand nowhere', () => {
  const attack = artifacts.getGodAnimalLevUpAttrList({ base_id: STAFF, color: 2, lev: 2, star: 1 })[0];
  expect(attack).toMatchObject({ key: 13, value: 2692 });
  own(artifact(1, STAFF), artifact(2, STAFF), artifact(3, STAFF), artifact(4, STAFF, 2));
  place(3);
  expect(PropsCtrl.getInstance().findGodAnimalNum(STAFF, 1)).toBe(1);
});

it('the window of an artifact follows its place, unless it was opened for that very artifact', () => {
  const seen: number[] = [];
  artifacts.addEventListener(GodAnimalConst.UPDATE_GOD_ANIMAL_MAIN_UI_DATA, ({ id }) => seen.push(id));
  own(artifact(1, STAFF), artifact(2, GOURD), artifact(3, SWORD));
  place(1, 2);
  const isVisible = (id: string) => id === ViewConst.godAnimalMainUi && log.opened.includes(id);
  ViewMgr.getInstance().viewIsVisible = isVisible;
  artifacts.showGodAnimalMainUi(2);
  artifacts.exeGodAnimalMainUi();
  artifacts.openAnimalListUi(2);
  artifacts.send31307(3);
  receive(31307, { res: 1, msg: '' });
  place(1, 3);
  artifacts.shown.turn(-1);
  artifacts.shown.turn(-1);
  expect([asked(31307), seen]).toEqual([[{ id: 3, pos: 2 }], [2, 3, 1]]);
  delete (ViewMgr.getInstance() as Partial<ViewMgr>).viewIsVisible;
});

it('the window of an artifact closes when a reset whose answer was lost has taken it', () => {
  own(artifact(1, STAFF), artifact(2, GOURD));
  artifacts.showGodAnimalMainUi(2);
  log.closed.length = 0;
  own(artifact(2, GOURD));
  expect(log.closed).toEqual([]);
  own();
  expect(log.closed).toEqual([ViewConst.godAnimalMainUi]);
});

it('what is offered for a place, and the window of an artifact, follow the bag and the purse', () => {
  own(artifact(1, STAFF), artifact(2, GOURD), artifact(3, GOURD));
  const opened = [ViewConst.godAnimalListUi, ViewConst.godAnimalMainUi];
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((id) => opened.includes(id as never));
  const { itemList } = views.show(GodAnimalListUi, ViewConst.godAnimalListUi);
  artifacts.openAnimalListUi(1);
  const offered = () => (itemList.shown as GodAnimalListEntry[]).map(({ id, strengLev }) => [id, strengLev]);
  const window = views.show(GodAnimalMainUi, ViewConst.godAnimalMainUi);
  artifacts.shown.select(2, EArtifactPage.levels);
  artifacts.exeGodAnimalMainUi();
  const { shengJiRed } = window.panelGroup.children[0] as GodAnimalCultivateUi;
  expect([offered().length, shengJiRed.visible]).toEqual([3, false]);
  receive(12001, { attrs: [{ key: AttrNameConst.PLAYER_KNIFE_STONE, val: 1e6 }] });
  receive(17001, { storagetype: 4, items: [artifact(2, GOURD, 5)] });
  receive(17002, { storagetype: 4, items: [{ id: 3 }] });
  expect([offered(), shengJiRed.visible]).toEqual([
    [
      [2, 5],
      [1, 1],
    ],
    true,
  ]);
});

it('fragments can be composed as soon as there are enough', () => {
  vi.spyOn(ViewMgr.getInstance(), 'viewIsVisible').mockImplementation((id) => id === ViewConst.godAnimaListSystemUi);
  carry(goods(60, PIECES, 19));
  const page = views.show(
    class extends GodAnimalDebrisListUi {
      constructor() {
        super();
        this.follow(artifacts);
      }
    },
    'page',
  );
  artifacts.getGodAnimalDebrisListData();
  const compose = () => {
    page.stage!.validateNow();
    const [row] = page.itemList.renderers as unknown as { btn: Node }[];
    if (row) tap(row.btn);
    return [log.tips.length, asked(17055).length];
  };
  expect(compose()).toEqual([1, 0]);
  receive(17001, { storagetype: 2, items: [goods(60, PIECES, 20)] });
  expect(compose()).toEqual([1, 1]);
  receive(17002, { storagetype: 2, items: [{ id: 60 }] });
  expect(page.itemList.shown).toEqual([]);
});

it('a held button asks five times a second until the finger or the system lets go, or the stones are spent', () => {
  const page = views.show(
    class extends GodAnimalCultivateUi {
      constructor() {
        super();
        this.follow(artifacts);
      }
    },
    'page',
  );
  const touch = (type: string) => page.btnGroup.dispatchEvent(new TouchEvent(type, 0, 0));
  const show = (lev: number, stones: number) => {
    role.knife_stone = stones;
    own(artifact(1, STAFF, lev));
    artifacts.shown.getCultivateData(1, STAFF);
  };
  const held = (until: string) => {
    log.sent.length = 0;
    touch(Touch.begin);
    pass(...Array<number>(50).fill(20));
    touch(until);
    pass(...Array<number>(50).fill(20));
    return asked(31303).length;
  };
  show(1, 1e6);
  expect([Touch.end, Touch.cancel, Touch.releaseOutside].map(held)).toEqual([5, 5, 5]);
  log.opened.length = 0;
  show(1, 199);
  expect([held(Touch.end), log.opened]).toEqual([0, [ViewConst.backpackNormalItemTips]]);
  show(200, 1e9);
  expect([held(Touch.end), page.lvSxLabel.visible, page.btnGroup.visible]).toEqual([0, true, false]);
});

it('the search names what pays: nothing, compasses, gold, and with a privilege less of it', () => {
  const window = views.show(GodAnimalLottoUi, ViewConst.godAnimalLottoUi);
  const state = (left_free_times: number, left_buy_times: number, active: number, compasses: number) => {
    carry(goods(70, COMPASS, compasses));
    receive(31401, { left_free_times, next_free_time: 100, left_buy_times, active });
    log.sent.length = log.opened.length = 0;
    const single = window.freeBtn1.visible ? window.freeBtn1 : window.onceBtn1;
    const costs = [window.onceRecruit1.text, window.onceRecruit2.text];
    const pays = [single, window.onceBtn2].map((button) => {
      tap(button);
      const way = log.opened.pop() ?? (asked(31402).at(-1) as { times: number }).times;
      receive(31402, { res: 0, msg: '', left_free_times: 0, next_free_time: 0, left_buy_times: 0, item_list: [] });
      return way;
    });
    return [...costs, window.freeBtn1.visible, ...pays];
  };
  const GOLD = ViewConst.recruitTipsUi;
  expect(state(3, 10, 0, 12)).toEqual(['1', '10', true, 1, 10]);
  expect(state(0, 10, 0, 9)).toEqual(['1', '2000', false, 1, GOLD]);
  expect(state(0, 10, 1, 0)).toEqual(['176', '1600', false, GOLD, GOLD]);
  expect(state(0, 9, 0, 0)).toEqual(['220', '10', false, GOLD, 10]);
  expect(state(0, 0, 0, 0)).toEqual(['1', '10', false, 1, 10]);
});

it('a search costs what its button says: the bag may have changed since, and free ones may be due', () => {
  const window = views.show(GodAnimalLottoUi, ViewConst.godAnimalLottoUi);
  const state = { left_free_times: 0, left_buy_times: 10, active: 0 };
  receive(31401, { ...state, next_free_time: 100 });
  const costs = () => [window.onceRecruit1.text, window.onceRecruit2.text, window.assetLab.text];
  expect(costs()).toEqual(['220', '2000', '0']);
  receive(17001, { storagetype: 2, items: [goods(70, COMPASS, 10)] });
  expect(costs()).toEqual(['1', '10', '10']);
  receive(17002, { storagetype: 2, items: [{ id: 70 }] });
  expect(costs()).toEqual(['220', '2000', '0']);
  expect(window.freeBtn1.visible).toBe(false);
  receive(31401, { ...state, next_free_time: -1 });
  expect([window.freeBtn1.visible, window.onceBtn1.visible]).toEqual([true, false]);
});

it('a second tap on the last search that compasses pay doesn’t ask for gold', () => {
  const window = views.show(GodAnimalLottoUi, ViewConst.godAnimalLottoUi);
  receive(31401, { left_free_times: 0, left_buy_times: 10, active: 0, next_free_time: 100 });
  receive(17001, { storagetype: 2, items: [goods(70, COMPASS, 10)] });
  log.opened.length = 0;
  tap(window.selectItem1);
  tap(window.onceBtn2);
  receive(17002, { storagetype: 2, items: [{ id: 70 }] });
  tap(window.onceBtn2);
  expect([asked(31402), log.opened]).toEqual([[{ type: 2, times: 10 }], []]);
});

it('whoever turns to the other page of the altar begins anew, and what is melted meanwhile still pays', () => {
  own(artifact(1, STAFF), artifact(2, STAFF));
  const altar = views.show(GodAnimalResolveUi, ViewConst.godAnimalResolveUi);
  const { melting } = artifacts;
  const chosen = () => [1, 2].filter((id) => melting.isResolveChoice(id));
  melting.tap(1);
  melting.tap(2);
  melting.send31305();
  expect(chosen()).toEqual([1, 2]);
  altar.selectTab(1);
  altar.selectTab(0);
  const page = altar.panelGroup.getChildByName('GodAnimalMeltUi') as GodAnimalMeltUi;
  expect([chosen(), page.choiceNumLabel.text, page.rewardList.shown]).toEqual([[], '已放入神器：0/8', []]);
  receive(17021, { notice_type: 6, list: [{ base_id: 62, num: 240 }] });
  receive(31305, { res: 1, msg: '' });
  expect(log.opened).toEqual([ViewConst.backpackGetAwardTipsUi]);
});

it('what was melted leaves the choice with the answer; a refusal leaves everything', () => {
  own(...[1, 2, 3].map((id) => artifact(id, STAFF)), artifact(4, GOURD), artifact(5, UMBRELLA, 3, 1));
  place(2);
  const page = views.show(
    class extends GodAnimalMeltUi {
      constructor() {
        super();
        this.follow(artifacts);
      }
    },
    'page',
  );
  const { melting } = artifacts;
  melting.quickAddResolve();
  pass(...Array<number>(20).fill(50));
  const chosen = () => [1, 2, 3, 4, 5].filter((id) => melting.isResolveChoice(id));
  expect([chosen(), page.choiceNumLabel.text]).toEqual([[1, 3, 5], '已放入神器：3/8']);
  expect(page.rewardList.shown).toMatchObject([
    { base_id: 62, quantity: 120 + 120 + 240 },
    { base_id: 63, quantity: 600 },
    { base_id: SOUL, quantity: 5 },
  ]);
  melting.send31305();
  melting.send31305();
  receive(31305, { res: 0, msg: 'no' });
  expect([asked(31305).length, chosen().length]).toEqual([1, 3]);
  own(artifact(2, STAFF), artifact(4, GOURD));
  receive(17021, { notice_type: 6, list: [{ base_id: 62, num: 480 }] });
  page.visible = false;
  receive(31305, { res: 1, msg: '' });
  expect([chosen(), log.opened.at(-1)], 'who looks at something else gets it at once').toEqual([
    [],
    ViewConst.backpackGetAwardTipsUi,
  ]);
});

it('artifacts open their own window, wherever they are tapped', () => {
  own(artifact(1, STAFF));
  const opened = (goodsOf: { base_id: number; id?: number }) => {
    doors.artifactPopup!(goodsOf);
    artifacts.exeGodAnimalMainUi();
    return log.opened.pop();
  };
  expect([opened({ base_id: STAFF, id: 1 }), opened({ base_id: SWORD })]).toEqual(Array(2).fill(ViewConst.godAnimalMainUi));
});

it('fragments that were sold, or went while the connection was lost, must be chosen again', () => {
  carry(goods(9, PIECES, 49));
  const page = views.show(
    class extends FragmentMeltUi {
      constructor() {
        super();
        this.follow(artifacts);
      }
    },
    'page',
  );
  const { pieces } = artifacts.melting;
  const choose = () => pieces.tap(9);
  const left = () => [pieces.isResolveChoice(9), page.numberBar.getCurNumber()];
  choose();
  page.numberBar.setCurNum(10);
  carry(goods(9, PIECES, 49));
  expect(left(), 'nothing has changed').toEqual([true, 10]);
  pieces.sellPieces();
  expect([pieces.pieceReward(), asked(17017)]).toEqual([
    [{ base_id: 62, quantity: 60 }],
    [{ type: 2, list: [{ id: 9, quantity: 10 }] }],
  ]);
  receive(17001, { storagetype: 2, items: [goods(9, PIECES, 39)] });
  receive(17017, { type: 2 });
  expect(left()).toEqual([false, 0]);
  choose();
  carry(goods(9, PIECES, 20));
  expect(left()).toEqual([false, 0]);
});
