import { zipSync } from 'fflate';
import { MAP_CELLS } from '../../sandbox/world/idleMaps';
import { CELL, type Layout } from './layout';

const HEADER = 52;
const RECORD = 14;
const VERSION = 1;
const MOVEABLE = 0x8000;
/** Cells along the edge of one picture of the land. */
export const CELLS_IN_TILE = 4;

/** The grid that actors walk on: a header, then a zip archive with a record for every cell. */
export function mapFile({ canStand }: Layout, folder: number): Uint8Array {
  const { width, height } = MAP_CELLS;
  const grid = new DataView(new ArrayBuffer(width * height * RECORD));
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const at = (y * width + x) * RECORD;
      grid.setUint16(at + 2, tileNumber(Math.floor(x / CELLS_IN_TILE), Math.floor(y / CELLS_IN_TILE)), true);
      grid.setUint16(at + 4, canStand((x + 0.5) * CELL, (y + 0.5) * CELL) ? MOVEABLE : 0, true);
      grid.setInt8(at + 6, folder);
    }
  }
  // A fixed date: the same map gives the same file.
  const archive = zipSync({ griddata: new Uint8Array(grid.buffer) }, { mtime: '2000-01-01T00:00:00' });
  const file = new Uint8Array(HEADER + archive.length);
  const header = new DataView(file.buffer);
  header.setUint32(0, VERSION, true);
  header.setInt32(4, width, true);
  header.setInt32(8, height, true);
  header.setUint32(16, archive.length, true);
  file.set(archive, HEADER);
  return file;
}

export const tileNumber = (column: number, row: number) => row * Math.ceil(MAP_CELLS.width / CELLS_IN_TILE) + column;
