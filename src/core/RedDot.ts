/** One red dot: a leaf has its own flag, a node above others shows when any of them does. */
export class RedDot {
  /** Counts every change of any dot: whoever has seen this many needn't look again. */
  static changes = 0;

  private m_bIsShow = false;
  private m_childDotList: Map<string, RedDot> | undefined;

  constructor(private readonly forget: (name: string) => void) {}

  updateLeafData(isShow: boolean): void {
    if (isShow === this.m_bIsShow) return;
    this.m_bIsShow = isShow;
    RedDot.changes++;
  }

  getChildDot(name: string): RedDot | undefined {
    return this.m_childDotList?.get(name);
  }

  addChildDot(name: string, dot: RedDot): void {
    (this.m_childDotList ??= new Map()).set(name, dot);
    RedDot.changes++;
  }

  delChildRedDot(name: string): void {
    this.getChildDot(name)?.destroy();
    this.m_childDotList?.delete(name);
  }

  getIsShowRedDot(): boolean {
    if (!this.m_childDotList) return this.m_bIsShow;
    for (const dot of this.m_childDotList.values()) if (dot.getIsShowRedDot()) return true;
    return false;
  }

  /** Takes everything below it along. */
  destroy(): void {
    for (const [name, dot] of this.m_childDotList ?? []) {
      dot.destroy();
      this.forget(name);
    }
    this.m_childDotList = undefined;
    this.m_bIsShow = false;
    RedDot.changes++;
  }
}
