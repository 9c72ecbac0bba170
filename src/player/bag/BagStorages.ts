/*
 * Applies the server's messages to two storages, the bag and the god animals', and tells the rest
 * of the client. A full list (17000) replaces a storage, 17001 adds or changes single goods, and
 * 17002 removes them. Each handler changes the storage first and sends events afterwards, so
 * listeners that read the storage find the new state. For the bag, red dots and icons are then
 * brought up to date too.
 */
import type { EventName } from '../../core/event';
import { IconsAhead } from '../../core/resources/IconsAhead';
import { ResMgr } from '../../core/resources/ResMgr';
import { Turn } from '../../engine/resources/line';
import type { Received } from '../../net/received';
import type { Payload } from '../../net/schema';
import type { itemSchema } from '../../net/sharedSchemas';
import { PropsConst } from '../items/PropsConst';
import { PropsCtrl } from '../items/PropsCtrl';
import { BackpackConst, BAG_PICTURES, EItemType, storageTypeGroup } from './BackpackConst';
import type { BackpackCtrl } from './BackpackCtrl';
import { BagRedDots } from './BagRedDots';
import { type ItemShowData, itemShowData } from './ItemShowData';
import { Storage } from './Storage';

/** Where goods of the bag are looked for: by what they are, by their group, and by what of it they are. */
export const SHELF = {
  goods: (baseId: number) => `goods ${baseId}`,
  // Only a missing type is left out; type 0 makes a shelf of its own, `group 4 0` beside `group
  // 4`.
  group: (group: number, type?: number | null) => `group ${group}${type === undefined || type === null ? '' : ` ${type}`}`,
  seals: (type: number, realm: number) => `seals ${type} ${realm}`,
};

const rowOf = ({ base_id }: { base_id: number }) => PropsCtrl.getInstance().getItemDataConfigByBaseId(base_id);

function shelvesOf(goods: ItemShowData): string[] {
  const row = rowOf(goods);
  // Without a catalogue row neither group nor type is known, so the id alone has to do.
  if (!row) return [SHELF.goods(goods.base_id)];
  const { group, type, realm } = row;
  const shelves = [SHELF.goods(goods.base_id), SHELF.group(group), SHELF.group(group, type)];
  // A piece of this group with type 1 and realm 3 stands on four shelves: its goods, `group 22`,
  // `group 22 1` and `seals 1 3`.
  return group === PropsConst.ITEM_GROUP_22 ? [...shelves, SHELF.seals(type, realm)] : shelves;
}

/** The server's storages as the client knows them. Whoever shows goods hears of every change; red dots and icons follow. */
export class BagStorages {
  readonly bag = new Storage(shelvesOf);
  readonly godAnimals = new Storage();
  private readonly redDots = new BagRedDots();
  /** Of all that lies in the bag. */
  private readonly icons = new IconsAhead();

  constructor(private readonly ctrl: BackpackCtrl) {}

  clear(): void {
    this.bag.clear();
    this.godAnimals.clear();
    this.redDots.rebuild([]);
    this.icons.clear();
  }

  private storageOf(type: number): Storage | undefined {
    if (type === storageTypeGroup.backpack) return this.bag;
    return type === storageTypeGroup.godAnimal ? this.godAnimals : undefined;
  }

  scmd17000Handler({ storagetype, items }: Received<17000>): void {
    const storage = this.storageOf(storagetype);
    if (!storage) return;
    storage.clear();
    // Items without a catalogue row are dropped here and in `scmd17001Handler`; `loadIcons` relies
    // on that.
    for (const item of items) if (rowOf(item)) storage.add(itemShowData(item));
    if (storage !== this.bag) {
      this.ctrl.sendEvent(BackpackConst.GOD_ANIMAL_BAG_UPDATE);
      return;
    }
    this.bagChanged(BackpackConst.BACKPACK_UPDATE);
    this.updateRedTiShi();
    this.loadAhead();
  }

  /** The bag stands there complete when it opens, on a slow line, too. */
  private loadAhead(): void {
    // The promise settles when ResMgr calls `done`. Nothing below waits for it.
    const load = () => new Promise((done) => ResMgr.getInstance().loadUiUrlRes('bag ahead', BAG_PICTURES, done));
    void new Turn('soon').take(load);
    // The page on which it opens comes first.
    this.loadIcons(this.ctrl.getGoodsByType(EItemType.item));
    this.loadIcons(this.bag.list);
  }

  scmd17001Handler(changes: Received<17001>): void {
    const storage = this.storageOf(changes.storagetype);
    if (!storage) return;
    // `changed` holds the stored records, not fresh copies, so icons and red dots work on what the
    // bag really contains.
    const changed = changes.items.filter(rowOf).map((item) => this.putItem(storage, item));
    if (storage !== this.bag) {
      this.ctrl.sendEvent(BackpackConst.GOD_ANIMAL_BAG_UPDATE_ITEM, changes);
      return;
    }
    // Listeners get the message as it came, including items that were dropped above. The red dots
    // still show the old state at this point; `redDotsChanged` tells when they are current.
    this.bagChanged(BackpackConst.BACKPACK_UPDATE_ITEM, changes);
    this.loadIcons(changed);
    for (const goods of changed) this.redDots.update(goods);
    this.redDotsChanged();
  }

  private putItem(storage: Storage, item: Payload<typeof itemSchema>): ItemShowData {
    const known = storage.find(item.id);
    const goods = itemShowData(item);
    if (known) {
      // The known record is overwritten in place, so views that keep it see the new values. Its
      // `old_id` survives: 7 stays 7, even when the update brings none and `itemShowData` would
      // put 0.
      storage.change(known, { ...goods, old_id: known.old_id });
      return known;
    }
    storage.add(goods);
    return goods;
  }

  scmd17002Handler(deleted: Received<17002>): void {
    const storage = this.storageOf(deleted.storagetype);
    for (const { id } of deleted.items) {
      storage?.remove(id);
      // Ids count within one storage. Goods 1 of the god animals' storage must not take the dot
      // from goods 1 of the bag.
      if (storage === this.bag) this.redDots.remove(id);
    }
    if (storage === this.bag) this.bagChanged(BackpackConst.BACKPACK_DELETE_ITEM, deleted);
    else if (storage) this.ctrl.sendEvent(BackpackConst.GOD_ANIMAL_BAG_DELETE_ITEM, deleted);
    this.redDotsChanged();
  }

  /**
   * Sends the particular event with its data, then the general one for listeners that only need to
   * know that something is different.
   */
  private bagChanged<Event extends EventName>(event: Event, ...what: Event['tells']): void {
    this.ctrl.sendEvent(event, ...what);
    this.ctrl.sendEvent(BackpackConst.BACKPACK_CHANGED);
  }

  updateRedTiShi(): void {
    this.redDots.rebuild(this.bag.list);
    this.redDotsChanged();
  }

  private redDotsChanged(): void {
    this.ctrl.sendEvent(BackpackConst.BACKPACK_SYSTEM_RED_CHANGE);
  }

  private loadIcons(list: readonly ItemShowData[]): void {
    // The assertion holds because the handlers let in only goods that have a row.
    for (const goods of list) this.icons.add(`item/${rowOf(goods)!.icon}.png`);
  }
}
