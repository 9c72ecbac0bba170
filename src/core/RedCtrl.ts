import { CtrlBase } from './CtrlBase';
import { RedDot } from './RedDot';

/** The red dots of all features by name. Features set the leaves; whoever shows a dot asks for its state. */
export class RedCtrl extends CtrlBase {
  private readonly m_DotDataList = new Map<string, RedDot>();
  /** What lies below a dot whoever plays, and whichever dots come and go. */
  private readonly links = new Map<string, Set<string>>();

  /** From now on the parent shows while the child does, or no longer. */
  link(child: string, parent: string, isLinked = true): void {
    const below = this.links.get(parent) ?? new Set();
    if (below.has(child) === isLinked) return;
    if (isLinked) this.links.set(parent, below.add(child));
    else below.delete(child);
    RedDot.changes++;
  }

  /** For dots that come and go: hangs one under its parent, both made when missing, and sets its flag when one is given. */
  setRedDotState(childName: string, parentName: string, isShow?: boolean): void {
    const child = this.getRedDot(childName);
    const parent = this.getRedDot(parentName);
    if (!child || !parent) return;
    if (isShow !== undefined) child.updateLeafData(isShow);
    const linked = parent.getChildDot(childName);
    // A destroyed dot may still hang there; its place goes to the new one.
    if (linked !== child) parent.addChildDot(childName, child);
  }

  setRed(name: string, isShow: boolean): void {
    this.getRedDot(name)?.updateLeafData(isShow);
  }

  getRedDotIsShow(name: string): boolean {
    if (this.m_DotDataList.get(name)?.getIsShowRedDot()) return true;
    const below = this.links.get(name);
    if (below) for (const child of below) if (this.getRedDotIsShow(child)) return true;
    return false;
  }

  destroyRedDot(name: string, parentName?: string): void {
    if (parentName) this.m_DotDataList.get(parentName)?.delChildRedDot(name);
    this.m_DotDataList.get(name)?.destroy();
    this.delDotData(name);
  }

  getRedDot(name: string, isCreate = true): RedDot | undefined {
    if (!name) return undefined;
    let dot = this.m_DotDataList.get(name);
    if (!dot && isCreate) {
      dot = new RedDot((gone) => this.delDotData(gone));
      this.m_DotDataList.set(name, dot);
    }
    return dot;
  }

  delDotData(name: string): void {
    this.m_DotDataList.delete(name);
  }

  override clearCtrlState(): void {
    for (const dot of [...this.m_DotDataList.values()]) dot.destroy();
    this.m_DotDataList.clear();
  }
}
