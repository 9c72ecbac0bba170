import { ResMgr } from './ResMgr';

/** So many come at a time: what the screen in front asks for finds room beside them. */
const AT_ONCE = 4;

/** Icons that lists will show. They are fetched before that and stay, so that a list stands there complete when it opens. */
export class IconsAhead {
  private readonly waiting = new Set<string>();
  /** On their way, or there. */
  private readonly held = new Set<string>();
  private coming = 0;

  /** Below the icons' folder, such as "item/1001.png". */
  add(icon: string): void {
    if (this.held.has(icon)) return;
    this.waiting.add(icon);
    this.loadNext();
  }

  private loadNext(): void {
    for (const icon of this.waiting) {
      if (this.coming === AT_ONCE) return;
      this.waiting.delete(icon);
      this.held.add(icon);
      this.coming++;
      ResMgr.getInstance().loadRemoteIcon(icon, (texture) => this.arrived(icon, texture), undefined, this, 'later');
    }
  }

  private arrived(icon: string, texture: unknown): void {
    // What never came isn't held, and is asked for again when it is named again.
    if (texture === undefined) this.held.delete(icon);
    this.coming--;
    this.loadNext();
  }

  clear(): void {
    for (const icon of this.held) ResMgr.getInstance().removeIcon(icon, this);
    this.held.clear();
    this.waiting.clear();
    this.coming = 0;
  }
}
