import { GlobalCtrl } from '../../common/global/GlobalCtrl';
import type { CtrlBase } from '../../core/CtrlBase';
import type { EventName } from '../../core/event';
import { NetMgr } from '../../net/NetMgr';
import type { SendSchemas } from '../../net/schema';
import { HeroConst } from '../heroes/HeroConst';

export const ALTAR_GROUND = ['hero/wj_bg_fjdi.jpg', 'hero/wj_bg_fjdi_shang.jpg', 'hero/wj_bg_fjdi_xia.jpg'] as const;
/** What a window at the altar is opened with. */
export const ALTAR_PICTURES = ['heroResolve.json', ...ALTAR_GROUND];

/** How the altar's window hears of what was chosen, and what the player is told when there is no place left. */
interface ResolveWords<Thing> {
  added: EventName<[thing: Thing, order?: number]>;
  removed: EventName<[thing: { id: number }]>;
  full: string;
}

/** What the player gives up together. */
export abstract class ResolveChoice<Thing extends { id: number }> {
  /** In the order in which they were chosen. */
  protected chosen: readonly number[] = [];

  constructor(
    /** Its windows hear of the choice. */
    private readonly ctrl: CtrlBase,
    private readonly words: ResolveWords<Thing>,
  ) {}

  protected get freePlaces(): number {
    return HeroConst.SET_HERO_RESOLVE_MAX_NUM - this.chosen.length;
  }

  isResolveChoice(id: number): boolean {
    return this.chosen.includes(id);
  }

  /** Chooses it, or takes it back. */
  resolveClickItem(thing: Thing): void {
    if (this.isResolveChoice(thing.id)) {
      this.chosen = this.chosen.filter((id) => id !== thing.id);
      this.ctrl.sendEvent(this.words.removed, thing);
    } else if (this.freePlaces) this.addResolveById(thing);
    else GlobalCtrl.getInstance().showErrorMsg(this.words.full);
  }

  /** Of several that are chosen at once each has its number. */
  protected addResolveById(thing: Thing, order?: number): void {
    this.chosen = [...this.chosen, thing.id];
    this.ctrl.sendEvent(this.words.added, thing, order);
  }

  /** Things may be gone without a word: the answer was lost with the connection. */
  protected keep(isThere: (id: number) => boolean): void {
    const gone = this.chosen.filter((id) => !isThere(id));
    this.chosen = this.chosen.filter(isThere);
    for (const id of gone) this.ctrl.sendEvent(this.words.removed, { id });
  }

  /** What is being given just now is still among the chosen: the player is asked about the others once it has gone. */
  protected isReadyOrSaysSo(request: keyof SendSchemas): boolean {
    const isReady = !NetMgr.getInstance().isAwaited(request);
    if (!isReady) GlobalCtrl.getInstance().showErrorMsg('操作过快');
    return isReady;
  }

  /** The server has taken these. What was chosen since stays. */
  protected taken(given = this.chosen): void {
    this.chosen = this.chosen.filter((id) => !given.includes(id));
  }

  clearAllResolve(): void {
    this.chosen = [];
  }
}
