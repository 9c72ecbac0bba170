const WORD = 4_294_967_296;

/** A 64-bit whole number in two words. Exact as a number up to 2 to the power of 53. */
export class int64 {
  constructor(
    private m_highInt = 0,
    private m_lowInt = 0,
  ) {}

  /** From a number, or from the decimal text that links carry. */
  static from(value: number | string): int64 {
    const made = new int64();
    made.dataNum = Number(value);
    return made;
  }

  get highInt(): number {
    return this.m_highInt;
  }

  get lowInt(): number {
    return this.m_lowInt;
  }

  get dataNum(): number {
    return this.m_highInt * WORD + this.m_lowInt;
  }

  set dataNum(value: number) {
    this.m_highInt = Math.floor(value / WORD);
    this.m_lowInt = value - this.m_highInt * WORD;
  }

  get dataStr(): string {
    return String(this.dataNum);
  }

  isEqual(other: int64): boolean {
    return this.dataNum === other.dataNum;
  }

  isEqualNum(text: string | number): boolean {
    return this.dataStr === String(text);
  }
}
