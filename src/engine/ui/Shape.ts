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
    } else if (this.cornerRadius) graphics.roundRect(0, 0, width, height, this.cornerRadius);
    else graphics.rect(0, 0, width, height);
    graphics.fill(this.fillColour);
    const { gap } = this;
    if (!gap) return;
    graphics.roundRect((width - gap.width) / 2, (height - gap.height) / 2, gap.width, gap.height, gap.radius).cut();
  }
}
