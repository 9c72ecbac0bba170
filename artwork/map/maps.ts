import sharp from 'sharp';
import { IDLE_MAPS, MAP_CELLS } from '../../sandbox/world/idleMaps';
import type { Files, Jobs } from '../job';
import { draw } from '../kit/render';
import { CELLS_IN_TILE, mapFile, tileNumber } from './file';
import { CELL, layoutOf, MAP } from './layout';
import { mapPicture } from './picture';

const TILE = CELL * CELLS_IN_TILE;
/** The whole map in small, shown until its pictures have come. */
const MINIMAP = 240;
const JPEG = { quality: 76, mozjpeg: true };

const digits = (value: number, count: number) => String(value).padStart(count, '0');

async function make(id: number, folder: number): Promise<Files> {
  const layout = layoutOf(id);
  const { width, height, pixels } = await draw(mapPicture(id, layout), MAP.width, MAP.height);
  const picture = sharp(
    await sharp(pixels, { raw: { width, height, channels: 4 } })
      .removeAlpha()
      .raw()
      .toBuffer(),
    { raw: { width, height, channels: 3 } },
  );
  const files: Files = new Map([
    [`assets/map/${id}.jmap`, mapFile(layout, folder)],
    [`assets/unpack/hgminimap/minimap${id}.jpg`, await picture.clone().resize(MINIMAP, MINIMAP).jpeg(JPEG).toBuffer()],
  ]);
  for (let row = 0; row < MAP_CELLS.height / CELLS_IN_TILE; row++) {
    for (let column = 0; column < MAP_CELLS.width / CELLS_IN_TILE; column++) {
      const tile = picture.clone().extract({ left: column * TILE, top: row * TILE, width: TILE, height: TILE });
      files.set(
        `assets/map/Objects/${digits(folder, 3)}/${digits(tileNumber(column, row), 5)}.jpg`,
        await tile.jpeg(JPEG).toBuffer(),
      );
    }
  }
  return files;
}

export const jobs: Jobs = () =>
  Object.entries(IDLE_MAPS).map(([id, map], i) => ({ name: `map ${map.name}`, make: () => make(Number(id), i + 1) }));
