import type { Image, SKRSContext2D } from '@napi-rs/canvas';
import type { ClipFile } from '../src/engine/formats/clip';
import type { SheetData, SheetFrame } from '../src/engine/formats/sheet';

/** What contact sheets show of each kind of file. */

export interface Cell {
  caption: string;
  width: number;
  height: number;
  paint(context: SKRSContext2D): void;
}

/** A moment of a movement is scaled down to fit this, and so many of them are shown. */
const MOMENT = 170;
const MOMENTS = 8;

/** Each picture of a sheet, what stretches also stretched, and numbers of a font. */
export function sheetCells({ frames, resolution = 1, letterSpacing = 0 }: SheetData, image: Image, isFont: boolean): Cell[] {
  const sizeOf = (frame: SheetFrame) => ({
    width: (frame.sourceW ?? frame.w) / resolution,
    height: (frame.sourceH ?? frame.h) / resolution,
  });
  const cells = Object.entries(frames)
    .sort(([a], [b]) => a.localeCompare(b))
    .flatMap(([name, frame]): Cell[] => {
      const { width, height } = sizeOf(frame);
      const plain: Cell = {
        caption: `${name} ${Math.round(width)}x${Math.round(height)}`,
        width,
        height,
        paint: (context) => paintFrame(context, image, frame, resolution),
      };
      if (!frame.grid) return [plain];
      const larger = { width: frame.grid[0] > 0 ? width * 2.4 : width, height: frame.grid[1] > 0 ? height * 1.5 : height };
      return [plain, { caption: '', ...larger, paint: (context) => paintStretched(context, image, frame, resolution, larger) }];
    });
  if (!isFont) return cells;
  const samples = ['1,284,560', '-28460', '+3950', '0123456789'].map((sample): Cell => {
    const letters = [...sample].flatMap((letter) => frames[letter] ?? []);
    const width = letters.reduce((sum, frame) => sum + sizeOf(frame).width + letterSpacing, 0);
    const height = Math.max(...letters.map((frame) => sizeOf(frame).height));
    return {
      caption: sample,
      width,
      height,
      paint(context) {
        for (const frame of letters) {
          paintFrame(context, image, frame, resolution);
          context.translate(sizeOf(frame).width + letterSpacing, 0);
        }
      },
    };
  });
  return [...samples, ...cells];
}

export function paintFrame(context: SKRSContext2D, image: Image, frame: SheetFrame, resolution: number): void {
  const { x, y, w, h, offX = 0, offY = 0 } = frame;
  context.drawImage(image, x, y, w, h, offX / resolution, offY / resolution, w / resolution, h / resolution);
}

function paintStretched(
  context: SKRSContext2D,
  image: Image,
  frame: SheetFrame,
  resolution: number,
  size: { width: number; height: number },
): void {
  const [left, top, middle, centre] = frame.grid!;
  const cuts = (start: number, length: number, whole: number, target: number) => {
    const end = whole - start - length;
    return [
      { from: 0, length: start, to: 0, span: start / resolution },
      { from: start, length, to: start / resolution, span: target - (start + end) / resolution },
      { from: start + length, length: end, to: target - end / resolution, span: end / resolution },
    ].filter((cut) => cut.length > 0);
  };
  for (const row of cuts(top, centre, frame.h, size.height)) {
    for (const column of cuts(left, middle, frame.w, size.width)) {
      const [x, y] = [frame.x + column.from, frame.y + row.from];
      context.drawImage(image, x, y, column.length, row.length, column.to, row.to, column.span, row.span);
    }
  }
}

/** Frames of every clip, evenly picked, each where it stands around the clip's origin. */
export function clipCells({ clips, pictures, resolution = 1 }: ClipFile, image: Image): Cell[] {
  return Object.entries(clips).flatMap(([name, { frames }]) => {
    const boxes = frames.flatMap(({ picture, x, y }) => {
      const frame = pictures[picture];
      if (!frame) return [];
      const { w, h, sourceW = w, sourceH = h } = frame;
      return [{ left: x, top: y, right: x + sourceW / resolution, bottom: y + sourceH / resolution }];
    });
    const left = Math.min(...boxes.map((box) => box.left)),
      top = Math.min(...boxes.map((box) => box.top));
    const width = Math.max(...boxes.map((box) => box.right)) - left,
      height = Math.max(...boxes.map((box) => box.bottom)) - top;
    const scale = Math.min(MOMENT / Math.max(width, height), 1);
    const step = Math.max(Math.ceil(frames.length / MOMENTS), 1);
    return frames.flatMap((frame, i): Cell[] =>
      i % step
        ? []
        : [
            {
              caption: `${name} ${i}`,
              width: width * scale,
              height: height * scale,
              paint(context) {
                context.scale(scale, scale);
                context.translate(frame.x - left, frame.y - top);
                if (pictures[frame.picture]) paintFrame(context, image, pictures[frame.picture], resolution);
              },
            },
          ],
    );
  });
}
