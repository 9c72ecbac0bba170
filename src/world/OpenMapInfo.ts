import { unzipSync } from 'fflate';
import { ResMgr } from '../core/resources/ResMgr';
import { contained } from '../engine/errors';

/** Flags of a cell. */
export const MAPFLAG_MOVEABLE = 0x8000;
export const MAPFLAG_SHIELD = 0x4000;

/** A file is this header, then a zip archive with a record for every cell. Bytes, little-endian. */
const HEADER = 52;
const RECORD = 14;

/** What a cell's record says, as far as anything is made of it. */
export interface MapGridInfo {
  /** The picture of the land that begins at this cell: its number, and the number of its folder. */
  ftImg: number;
  objRoot: number;
  flag: number;
}

const digits = (value: number, count: number) => String(value).padStart(count, '0');

/** The cells of a map: where actors may stand, and which pictures the land is made of. */
export class OpenMapInfo {
  private m_width = 0;
  private m_height = 0;
  private m_grid = new DataView(new ArrayBuffer(0));
  private m_loadCb: ((success: boolean) => void) | undefined;

  /** The answer comes once, and only to whoever asked last. */
  loadFromRemote(url: string, callback: (success: boolean) => void): void {
    this.m_loadCb = callback;
    ResMgr.getInstance().loadUrlRes(url, 'bin', (file) => {
      if (this.m_loadCb !== callback) return;
      this.m_loadCb = undefined;
      const isRead = file !== undefined && this.loadFromByte(file as ArrayBuffer);
      // The cells are here now; and a file that can't be read may be whole the next time.
      ResMgr.getInstance().destroyRes(url, true);
      callback(isRead);
    });
  }

  loadFromRes(key: string): boolean {
    const file = ResMgr.getInstance().getDefaultRes<ArrayBuffer>(key);
    return file !== undefined && this.loadFromByte(file);
  }

  /** A file that can't be read changes nothing. */
  loadFromByte(file: ArrayBuffer): boolean {
    return contained('reading a map', () => this.read(file)) ?? false;
  }

  private read(file: ArrayBuffer): boolean {
    const header = new DataView(file, 0, HEADER);
    const width = header.getInt32(4, true);
    const height = header.getInt32(8, true);
    const { griddata } = unzipSync(new Uint8Array(file, HEADER));
    const isWhole = width >= 0 && height >= 0 && griddata?.length >= width * height * RECORD;
    if (!isWhole) throw new Error('it has fewer cells than it says');
    this.m_width = width;
    this.m_height = height;
    this.m_grid = new DataView(griddata.buffer, griddata.byteOffset, griddata.length);
    return true;
  }

  getWidth(): number {
    return this.m_width;
  }

  getHeight(): number {
    return this.m_height;
  }

  getUnitCount(): number {
    return this.m_width * this.m_height;
  }

  getTileIndex(x: number, y: number): number {
    return y * this.m_width + x;
  }

  /** Of a cell that lies on the map. */
  getGridInfo(x: number, y: number): MapGridInfo {
    const at = this.getTileIndex(x, y) * RECORD;
    return {
      ftImg: this.m_grid.getUint16(at + 2, true),
      flag: this.m_grid.getUint16(at + 4, true),
      objRoot: this.m_grid.getInt8(at + 6),
    };
  }

  private isInside(x: number, y: number): boolean {
    return x >= 0 && x < this.m_width && y >= 0 && y < this.m_height;
  }

  canMove(x: number, y: number): boolean {
    return this.isInside(x, y) && (this.getGridInfo(x, y).flag & MAPFLAG_MOVEABLE) !== 0;
  }

  isShield(x: number, y: number): boolean {
    return this.isInside(x, y) && (this.getGridInfo(x, y).flag & MAPFLAG_SHIELD) !== 0;
  }

  /** The picture that begins at a cell, from the folder of all of them; empty where there is none. */
  getTileName(x: number, y: number): string {
    if (!this.isInside(x, y)) return '';
    const { objRoot, ftImg } = this.getGridInfo(x, y);
    return objRoot < 0 ? '' : `${digits(objRoot, 3)}/${digits(ftImg, 5)}.jpg`;
  }
}
