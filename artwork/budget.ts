import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import sharp from 'sharp';

/** What a phone with little memory can bear of each kind of picture. A texture takes four bytes a pixel. */
const SHEET = { pixels: 512 * 512, kilobytes: 50 };
/** At single scale, as high as the tallest phones. */
const BACKGROUND = { width: 720, height: 1600 };
export const HERO = { pixels: 512 * 512, kilobytes: 60 };
type Budget = Partial<Record<'width' | 'height' | 'pixels' | 'kilobytes', number>>;

const WINDOWS = new Set(readdirSync(new URL('ui/windows', import.meta.url)).map((file) => basename(file, '.ts')));

function budgetOf(file: string): Budget | undefined {
  if (/^assets\/model\/hero\/.*\.png$/.test(file)) return HERO;
  const [, folder, name, ending] = /^assets\/ui\/(\w+)\/(.+)\.(webp|png|jpg)$/.exec(file) ?? [];
  if (!WINDOWS.has(folder)) return undefined;
  return ending === 'webp' && name === folder ? SHEET : BACKGROUND;
}

/** Says of each file that is larger than its kind may be how large it is. */
export async function tooLarge(root: string): Promise<string[]> {
  const files = readdirSync(root, { recursive: true, encoding: 'utf8' });
  const complaints = files.map(async (file) => {
    const budget = budgetOf(file.replaceAll('\\', '/'));
    if (!budget) return [];
    const content = readFileSync(join(root, file));
    const { width, height } = await sharp(content).metadata();
    const size = { width, height, pixels: width * height, kilobytes: Math.ceil(content.length / 1024) };
    const isOver = (Object.keys(budget) as (keyof Budget)[]).some((side) => size[side] > budget[side]!);
    const most = budget.pixels
      ? `${budget.pixels / 1024 / 256} MB of texture, ${budget.kilobytes} KB`
      : `${budget.width} x ${budget.height}`;
    return isOver ? [`${file}: ${width} x ${height}, ${size.kilobytes} KB; at most ${most}`] : [];
  });
  return (await Promise.all(complaints)).flat();
}
