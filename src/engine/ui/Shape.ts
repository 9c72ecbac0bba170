import { Graphics } from 'pixi.js';
import { Component } from './Component';

interface Hole {
  width: number;
  height: number;
  /** Of its corners. */
  radius: number;
}

/** A plain coloured area: its whole rectangle, also with a hole, or, for countdowns over a picture, a sector of a circle. */
export class Shape extends Component {
  private fillColour = 0x000000;
  private cornerRadius = 0;
  private gap: Hole | undefined;
  private sectorSpan: { from: number; to: number } | undefined;

  constructor() {
    super(new Graphics());
  }

  get colour(): number {
    return this.fillColour;
  }

  set colour(colour: number) {
    this.fillColour = colour;
    this.redraw();
  }

  get radius(): number {
    return this.cornerRadius;
  }

  set radius(radius: number) {
    this.cornerRadius = radius;
    this.redraw();
  }

  /** Of a hole in the middle, through which touches reach what lies below. */
  get hole(): Hole | undefined {
    return this.gap;
  }

  set hole(hole: Hole | undefined) {
    this.gap = hole;
    this.redraw();
  }

  /** Degrees, clockwise from the top; the circle reaches the corners of the area. */
  get sector(): { from: number; to: number } | undefined {
    return this.sectorSpan;
  }

  set sector(span: { from: number; to: number } | undefined) {
    this.sectorSpan = span;
    this.redraw();
  }

  protected override coversPoint(x: number, y: number): boolean {
    const { gap } = this;
    const isInGap =
      gap && Math.abs(x - this.actualWidth / 2) < gap.width / 2 && Math.abs(y - this.actualHeight / 2) < gap.height / 2;
    return !isInGap && super.coversPoint(x, y);
  }

  protected override sizeChanged(): void {
    this.redraw();
  }

  private redraw(): void {
    const { actualWidth: width, actualHeight: height, sectorSpan } = this;
    const graphics = (this.view as Graphics).clear();
    if (sectorSpan) {
      const [from, to] = [sectorSpan.from, sectorSpan.to].map((degrees) => ((degrees - 90) * Math.PI) / 180);
      if (to <= from) return;
      graphics
        .moveTo(width / 2, height / 2)
        .arc(width / 2, height / 2, Math.hypot(width, height) / 2, from, to)
        .closePath();
    } else if (this.gap) drawAround(graphics, width, height, this.gap);
    else if (this.cornerRadius) graphics.roundRect(0, 0, width, height, this.cornerRadius);
    else graphics.rect(0, 0, width, height);
    graphics.fill(this.fillColour);
  }
}

/** In pieces with level and upright edges: between large triangles bright specks would shine through. */
function drawAround(graphics: Graphics, width: number, height: number, { width: across, height: down, radius }: Hole): void {
  const [left, top] = [(width - across) / 2, (height - down) / 2];
  const [right, bottom] = [left + across, top + down];
  graphics.rect(0, 0, width, top).rect(0, bottom, width, top).rect(0, top, left, down).rect(right, top, left, down);
  if (!radius) return;
  for (const [x, y, toRight, toBottom] of [
    [left, top, -1, -1],
    [right, top, 1, -1],
    [right, bottom, 1, 1],
    [left, bottom, -1, 1],
  ]) {
    const end = toRight > 0 ? 0 : Math.PI;
    graphics
      .moveTo(x, y)
      .arc(x - toRight * radius, y - toBottom * radius, radius, (toBottom * Math.PI) / 2, end, toRight === toBottom)
      .closePath();
  }
}
