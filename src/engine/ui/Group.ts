import { Component } from './Component';
import type { Layout } from './layouts';

/** Holds other components and places them, by a layout or by their own edges and coordinates. */
export class Group extends Component {
  private rule: Layout | undefined;

  get layout(): Layout | undefined {
    return this.rule;
  }

  set layout(layout: Layout | undefined) {
    this.rule = layout;
    this.invalidateSize();
    this.invalidateLayout();
  }

  private get placed(): Component[] {
    return this.children.filter((child): child is Component => child instanceof Component && child.includeInLayout);
  }

  protected override get followsContent(): boolean {
    return this.rule !== undefined || this.explicitWidth === undefined || this.explicitHeight === undefined;
  }

  protected override measure() {
    const { explicitWidth, explicitHeight } = this;
    if (explicitWidth !== undefined && explicitHeight !== undefined) return { width: explicitWidth, height: explicitHeight };
    if (this.rule) return this.rule.measure(this.placed);
    let width = 0;
    let height = 0;
    for (const child of this.placed) {
      width = Math.max(
        width,
        reach(
          child.left,
          child.right,
          child.horizontalCenter ?? child.percentWidth,
          child.x - child.anchorOffsetX,
          child.width,
          child.measuredWidth,
        ),
      );
      height = Math.max(
        height,
        reach(
          child.top,
          child.bottom,
          child.verticalCenter ?? child.percentHeight,
          child.y - child.anchorOffsetY,
          child.height,
          child.measuredHeight,
        ),
      );
    }
    return { width, height };
  }

  protected override arrange(width: number, height: number): void {
    if (this.rule) this.rule.arrange(this.placed, width, height);
    else for (const child of this.placed) child.arrangeIn(width, height);
  }
}

/** How far a child reaches from the group's edge, on one axis. */
function reach(
  start: number | undefined,
  end: number | undefined,
  floating: number | undefined,
  at: number,
  size: number,
  measured: number,
): number {
  if (start !== undefined && end !== undefined) return start + measured + end;
  if (start !== undefined || end !== undefined) return (start ?? 0) + size + (end ?? 0);
  return floating === undefined ? at + size : measured;
}
