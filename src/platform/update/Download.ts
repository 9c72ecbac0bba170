import type { PatchChain } from './patches';
import { ESizeUnit } from './UpdateConst';

const KB = 1024;
const BYTES = { [ESizeUnit.kb]: KB, [ESizeUnit.m]: KB * KB };
const LETTERS = { [ESizeUnit.kb]: 'K', [ESizeUnit.m]: 'M' };
/** More kilobytes than this are told in megabytes. */
const MOST_KB = 1000;

/** Rounded up to hundredths. */
const sizeText = (bytes: number, unit: ESizeUnit) => Math.ceil((bytes * 100) / BYTES[unit]) / 100 + LETTERS[unit];

/** What is empty is done. */
const percent = (part: number, whole: number) => (whole ? Math.min(Math.ceil((part * 100) / whole), 100) : 100);

/** How far the app shell is with the patches that it was told to fetch. */
export class Download {
  private m_curUpdateSize = 0;
  private m_updateFileCount = 0;
  private readonly m_sizeUnit: ESizeUnit;

  constructor(
    private readonly chain: PatchChain,
    readonly version: string,
  ) {
    this.m_sizeUnit = Math.ceil(chain.size / KB) < MOST_KB ? ESizeUnit.kb : ESizeUnit.m;
  }

  get patches() {
    return this.chain.patches;
  }

  restart(): void {
    this.m_curUpdateSize = 0;
    this.m_updateFileCount = 0;
  }

  addBytes(count: number): void {
    this.m_curUpdateSize += count;
  }

  addFile(): void {
    this.m_updateFileCount++;
  }

  get downloaded(): [text: string, percent: number] {
    const {
      m_curUpdateSize: done,
      m_sizeUnit: unit,
      chain: { size },
    } = this;
    return [`当前更新包下载进度：${sizeText(done, unit)}/${sizeText(size, unit)}`, percent(done, size)];
  }

  get unpacked(): [text: string, percent: number] {
    const done = percent(this.m_updateFileCount, this.chain.fileCount);
    return [`正在解压更新包资源:进度${done}%`, done];
  }
}
