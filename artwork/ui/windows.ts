/**
 * Finds the windows' own pictures. A new window's sheet: `windows/NAME.ts` with `export const sheet: Picture[] = […]`, drawn
 * with what `drawing.ts` offers; `showView(id, ['NAME.json'])` loads it. At most 512 x 512 pixels and 50 KB.
 */
import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import type { Job, Jobs } from '../job';
import { draw, encodeFlat, encodeJpeg } from '../kit/render';
import { type Picture, sheet } from '../kit/sheet';
import { svgDocument } from '../kit/svg';
import { UI_RESOLUTION } from './picture';

/** What a file in `windows/` exports. */
interface WindowPictures {
  sheet?: Picture[];
  /** Pictures in files of their own, such as backgrounds, by the path that `showView` loads: 'backpack/bb_bg_di0.jpg'. */
  singles?: Picture[];
}

/** The finished drawing rather than the code that made it: a new shape or motif redraws only what it changes. */
const drawingOf = ({ body, ...picture }: Picture) => [picture, svgDocument(body, picture.width, picture.height)];

const sheetJob = (name: string, pictures: Picture[]): Job => ({
  name: `ui ${name}/${name}`,
  input: pictures.map(drawingOf),
  make: () => sheet(`assets/ui/${name}/${name}`, pictures, { resolution: UI_RESOLUTION, format: 'soft' }),
});

const singleJob = (picture: Picture): Job => ({
  name: `ui ${picture.name}`,
  input: drawingOf(picture),
  make: async () => {
    const encode = picture.name.endsWith('.jpg') ? encodeJpeg : encodeFlat;
    const bitmap = await draw(picture.body, picture.width, picture.height);
    return new Map([[`assets/ui/${picture.name}`, await encode(bitmap)]]);
  },
});

const found = await Promise.all(
  readdirSync(new URL('windows', import.meta.url)).map(async (file): Promise<Job[]> => {
    const { sheet: pictures, singles = [] }: WindowPictures = await import(`./windows/${file}`);
    return [...(pictures ? [sheetJob(basename(file, '.ts'), pictures)] : []), ...singles.map(singleJob)];
  }),
);

export const jobs: Jobs = () => found.flat();
