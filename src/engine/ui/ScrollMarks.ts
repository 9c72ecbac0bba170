import { BufferImageSource, Container, Graphics, GraphicsContext, Sprite, Texture } from 'pixi.js';

/** How far a mark reaches into the content; one whose edge is nearer to the content's end than this fades. */
const DEPTH = 34;
const ARROW = { half: 13, height: 9, fromEdge: 5, colour: 0xffe7a8, rim: 0x2b1408 };
const SHADE = { columns: 32, rows: 16, colour: [70, 38, 14], darkness: 0.5 };

/** Darkest in the middle of the edge, and nothing at its ends: no corner shows where it stops. */
function drawShade(): Texture {
  const { columns: width, rows: height, colour, darkness } = SHADE;
  const resource = new Uint8Array(width * height * 4);
  for (let i = 0; i < width * height; i++) {
    const across = ((i % width) + 0.5) / (width / 2) - 1;
    const down = (Math.floor(i / width) + 0.5) / height;
    const alpha = darkness * (1 - across ** 2) ** 2 * down ** 2;
    resource.set(
      [...colour, 255].map((channel) => channel * alpha),
      i * 4,
    );
  }
  return new Texture({ source: new BufferImageSource({ resource, width, height, alphaMode: 'premultiplied-alpha' }) });
}

function drawArrow(): GraphicsContext {
  const { half, height, colour, rim } = ARROW;
  const arrow = new GraphicsContext();
  for (const [width, color] of [
    [8, rim],
    [4, colour],
  ]) {
    arrow.moveTo(-half, 0).lineTo(0, height).lineTo(half, 0).stroke({ width, color, cap: 'round', join: 'round' });
  }
  return arrow;
}

let shade: Texture | undefined;
let arrow: GraphicsContext | undefined;

/** What lies hidden behind each edge of a scroller, in units. */
export interface Beyond {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

/** Shade and an arrow over each edge behind which a scroller's content goes on. */
export class ScrollMarks {
  private readonly marks: Partial<Record<keyof Beyond, Container>> = {};

  constructor(private readonly host: Container) {}

  /** The arrows above and below stand so far from the middle. */
  show(width: number, height: number, { top, bottom, left, right }: Beyond, aside: number): void {
    this.showAt('top', top, width / 2, 0, 180, width, -aside);
    this.showAt('bottom', bottom, width / 2, height, 0, width, aside);
    this.showAt('left', left, 0, height / 2, 90, height);
    this.showAt('right', right, width, height / 2, -90, height);
  }

  private showAt(edge: keyof Beyond, beyond: number, x: number, y: number, angle: number, length: number, aside = 0): void {
    const alpha = Math.min(Math.max(beyond, 0) / DEPTH, 1);
    if (!alpha && !this.marks[edge]) return;
    const mark = (this.marks[edge] ??= this.create(edge));
    mark.visible = alpha > 0;
    mark.alpha = alpha;
    mark.angle = angle;
    mark.position.set(x, y);
    mark.children[0].width = length;
    mark.children[1].x = aside;
  }

  private create(edge: keyof Beyond): Container {
    const mark = this.host.addChild(new Container({ label: `more at the ${edge}` }));
    const dark = new Sprite({ texture: (shade ??= drawShade()), anchor: { x: 0.5, y: 1 }, height: DEPTH });
    const pointer = new Graphics((arrow ??= drawArrow()));
    pointer.y = -ARROW.fromEdge - ARROW.height;
    mark.addChild(dark, pointer);
    return mark;
  }

  destroy(): void {
    for (const mark of Object.values(this.marks)) mark.destroy({ children: true });
  }
}
