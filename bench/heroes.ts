import './texts';
import type { ViewUiBase } from '../src/core/views/ViewUiBase';
import type { Node } from '../src/engine/display/Node';
import { Stage } from '../src/engine/display/Stage';
import { Touch, TouchEvent } from '../src/engine/events/TouchEvent';
import { loader } from '../src/engine/resources/Loader';
import { CombCtrl } from '../src/features/forge/CombCtrl';
import { CombSystemUi } from '../src/features/forge/CombSystemUi';
import { EmbattleCtrl } from '../src/battle/formation/EmbattleCtrl';
import { EmbattleUi } from '../src/battle/formation/EmbattleUi';
import { HeroFuseCtrl } from '../src/features/heroes/fuse/HeroFuseCtrl';
import type { RoleInfo } from '../src/common/global/RoleInfo';
import { NetEvent } from '../src/net/NetEvent';
import { NetMgr } from '../src/net/NetMgr';
import { HeroCtrl } from '../src/player/heroes/HeroCtrl';
import { BackpackCtrl } from '../src/player/bag/BackpackCtrl';
import { PropsConst } from '../src/player/items/PropsConst';
import { RoleCtrl } from '../src/player/role/RoleCtrl';
import { AdventureHeroMainUi } from '../src/features/adventure/AdventureHeroMainUi';
import { GeneralOfficeCtrl } from '../src/features/office/GeneralOfficeCtrl';
import { GeneralOfficeMetathesisUi } from '../src/features/office/GeneralOfficeMetathesisUi';
import { newHero } from '../sandbox/game/features/heroes/roster';
import { HEROES } from '../sandbox/world/heroes';
import { ITEMS } from '../sandbox/world/items';
import { contentOf } from '../sandbox/world/tables';
import { ratio } from './ratio';

const [MANY, FEW] = [300, 30];
/** So many that each kingdom has more of them than the screen shows. */
const SOME = 100;
/** Groups of goods that heroes wear. */
const WORN = [PropsConst.ITEM_GROUP_3, PropsConst.ITEM_GROUP_11, PropsConst.ITEM_GROUP_22] as number[];
const TABLES = ['hero_data', 'hero_talent_data', 'hero_eqm_data', 'hero_weapon_data', 'hero_seal_data', 'item_data', 'comb_data'];
const tables = new Map(TABLES.map((name) => [`${name}_json`, contentOf(name)]));
const heroes = HeroCtrl.getInstance();
heroes.registerNetListener();
HeroFuseCtrl.getInstance().registerNetListener();

const rosterOf = (count: number) => ({
  list: Array.from({ length: count }, (_, i) =>
    newHero(i + 1, { base_id: HEROES[i % HEROES.length].id, lev: 40, stage: 2, star: HEROES[i % HEROES.length].star }),
  ),
  max_num: MANY,
  buy_count: 0,
});

/** Does something with a roster of this size, which takes the other's place without being read again. */
function withRoster(count: number, action: () => void): () => void {
  NetMgr.getInstance().dispatchEvent(new NetEvent(20000, rosterOf(count)));
  const m_hero_scmd_data = heroes.getHeroData();
  return () => {
    Object.assign(heroes, { m_hero_scmd_data });
    action();
  };
}

/** The tables and a player for as long as it takes. */
function inGame<Result>(measure: () => Result): Result {
  const { getRes } = loader;
  const role = RoleCtrl.getInstance();
  const { getRoleInfo } = role;
  loader.getRes = (name) => tables.get(name);
  role.getRoleInfo = () => ({ coin: 1e9, hero_exp: 1e9 }) as RoleInfo;
  try {
    return measure();
  } finally {
    loader.getRes = getRes;
    role.getRoleInfo = getRoleInfo;
  }
}

export const redDots = () =>
  inGame(() => {
    const pass = () => heroes.checkHeroSysRed();
    return [ratio(`red dots of ${MANY} heroes, against ${FEW}`, 12, withRoster(MANY, pass), withRoster(FEW, pass))];
  });

const GEAR = Object.entries(ITEMS).flatMap(([id, { group }]) => (WORN.includes(group) ? [Number(id)] : []));

/** One piece more or less in a bag full of gear, and what follows. */
function changeBag(size: number, follow: () => void): () => void {
  const storagetype = 2;
  const items = Array.from({ length: size }, (_, i) => ({
    id: i + 1,
    base_id: GEAR[i % GEAR.length],
    quantity: 1,
    old_id: 0,
    pos: i + 1,
    bind: 1,
    lev: 1,
    color: 1,
    exattr: [],
  }));
  let turn = 0;
  return () => {
    const bag = BackpackCtrl.getInstance();
    if (bag.getBackpackData().length !== size) bag.storages.scmd17000Handler({ storagetype, items });
    const change = items[turn++ % size];
    bag.storages.scmd17001Handler({ storagetype, items: [{ ...change, quantity: 1 + (turn % 2) }] });
    follow();
  };
}

export const gearDots = () =>
  inGame(() => {
    const pass = withRoster(150, () => heroes.checkHeroSysRed());
    return [ratio('gear dots after a change of 2,000 goods, against 100', 1.5, changeBag(2000, pass), changeBag(100, pass))];
  });

/** The page hears of the change itself. */
export const forgeMarks = () =>
  inGame(() => {
    CombCtrl.getInstance().registerNetListener();
    const stage = new Stage();
    stage.addChild(new CombSystemUi()).resize(720, 1280);
    const pass = () => stage.validateNow();
    return [
      ratio('marks of the forge after a change of 2,000 goods, against 100', 1.5, changeBag(2000, pass), changeBag(100, pass)),
    ];
  });

/** A window or page in a screen of its own, with a roster of this size. */
function screen<View extends ViewUiBase>(View: new () => View, count: number, touch: (view: View, turn: number) => void) {
  const stage = new Stage();
  let view: View | undefined;
  let turn = 0;
  return withRoster(count, () => {
    if (!view) {
      view = stage.addChild(new View());
      view.resize(720, 1280);
    }
    touch(view, turn++);
    stage.validateNow();
  });
}

const tapOn = (node: Node) => node.dispatchEvent(new TouchEvent(Touch.tap, 0, 0));

/** A tap on one kingdom and on another, and on a hero. */
export const formation = () =>
  inGame(() => {
    const choose = (count: number) =>
      screen(EmbattleUi, count, ({ typeGroup: { item1, item2 } }, turn) => tapOn((turn % 2 ? item1 : item2).btnGroup));
    const tap = (count: number) =>
      screen(EmbattleUi, count, () => EmbattleCtrl.getInstance().clickEmbattleHeroItem(heroes.getHeroDataByHeroId(1)!));
    return [
      ratio(`choose a kingdom of ${MANY} heroes, against ${SOME}`, 1.5, choose(MANY), choose(SOME)),
      ratio(`tap on one of ${MANY} heroes, against ${FEW}`, 1.2, tap(MANY), tap(FEW)),
    ];
  });

/** All heroes that can be exchanged, and a row further down. */
export const exchange = () =>
  inGame(() => {
    GeneralOfficeCtrl.getInstance().registerNetListener();
    const fill = (count: number) =>
      screen(GeneralOfficeMetathesisUi, count, ({ typeGroup, itemScroll, stage }) => {
        tapOn(typeGroup.item0.btnGroup);
        stage!.validateNow();
        itemScroll.scrollV = 300;
      });
    return [ratio(`fill and scroll an exchange of ${MANY} heroes, against ${FEW}`, 1.5, fill(MANY), fill(FEW))];
  });

/** Who could go into the tomb. */
export const tombTeam = () =>
  inGame(() => {
    const fill = (count: number) => screen(AdventureHeroMainUi, count, ({ typeGroup }) => tapOn(typeGroup.item0.btnGroup));
    return [ratio(`list ${MANY} heroes who could go into the tomb, against ${FEW}`, 1.5, fill(MANY), fill(FEW))];
  });
