/*
 * Turns each idle map into its files: the grid, a small picture and the tiles of the large one.
 * Grid and picture come from the same layout, so what is drawn and what blocks the way agree.
 * Tiles are numbered row by row from 0 both in gridFile and in make, and the two must stay in
 * step.
 */
import sharp from 'sharp';
import { IDLE_MAPS, MAP_CELLS } from '../../sandbox/world/idleMaps';
import type { Files, Jobs } from '../job';
import { draw } from '../kit/render';
import { mapFile, MOVEABLE } from './file';
import { CELL, layoutOf, MAP, type Layout } from './layout';
import { mapPicture } from './picture';

const TILE = 128;
const CELLS_IN_TILE = TILE / CELL;
/**
 * Has to come out whole, as make cuts full tiles only and gridFile multiplies by it.
 */
const COLUMNS = MAP.width / TILE;
/** The whole map in small, shown until its pictures have come. */
const MINIMAP = 320;
const JPEG = { quality: 76, mozjpeg: true };

const digits = (value: number, count: number) => String(value).padStart(count, '0');

/** The grid that actors walk on, with the picture that begins at each cell. */
export const gridFile = ({ canStand }: Layout, folder: number) =>
  mapFile(MAP_CELLS.width, MAP_CELLS.height, (x, y) => ({
    tile: Math.floor(y / CELLS_IN_TILE) * COLUMNS + Math.floor(x / CELLS_IN_TILE),
    folder,
    flag: canStand((x + 0.5) * CELL, (y + 0.5) * CELL) ? MOVEABLE : 0,
  }));

async function make(id: number, folder: number): Promise<Files> {
  const layout = layoutOf(id);
  const { width, height, pixels } = await draw(mapPicture(id, layout), MAP.width, MAP.height);
  // The alpha channel is dropped once, and each clone below starts from that buffer.
  const picture = sharp(
    await sharp(pixels, { raw: { width, height, channels: 4 } })
      .removeAlpha()
      .raw()
      .toBuffer(),
    { raw: { width, height, channels: 3 } },
  );
  const files: Files = new Map([
    [`assets/map/${id}.jmap`, gridFile(layout, folder)],
    [
      `assets/unpack/hgminimap/minimap${id}.jpg`,
      await picture
        .clone()
        .resize(MINIMAP)
        .jpeg({ ...JPEG, quality: 80 })
        .toBuffer(),
    ],
  ]);
  for (let top = 0, number = 0; top < MAP.height; top += TILE) {
    for (let left = 0; left < MAP.width; left += TILE, number++) {
      const tile = picture.clone().extract({ left, top, width: TILE, height: TILE });
      files.set(`assets/map/Objects/${digits(folder, 3)}/${digits(number, 5)}.jpg`, await tile.jpeg(JPEG).toBuffer());
    }
  }
  return files;
}

/**
 * Folders count from 1 in the order of the entries, so a map added in between shifts the folders
 * of those after it.
 */
export const jobs: Jobs = () =>
  Object.entries(IDLE_MAPS).map(([id, map], i) => ({ name: `map ${map.name}`, make: () => make(Number(id), i + 1) }));
