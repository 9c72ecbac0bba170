import { zipSync } from 'fflate';

const HEADER = 52;
const RECORD = 14;
const VERSION = 1;
/** The flag of a cell that can be walked on. */
export const MOVEABLE = 0x8000;

export interface MapCell {
  /** The picture that begins here: its number, and the number of its folder. */
  tile: number;
  folder: number;
  flag: number;
}

/** The file of a map: a header, then a zip archive with a record for every cell. */
export function mapFile(width: number, height: number, cellAt: (x: number, y: number) => MapCell): Uint8Array<ArrayBuffer> {
  const grid = new DataView(new ArrayBuffer(width * height * RECORD));
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const at = (y * width + x) * RECORD;
      const { tile, folder, flag } = cellAt(x, y);
      grid.setUint16(at + 2, tile, true);
      grid.setUint16(at + 4, flag, true);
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
