const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/** A little-endian byte buffer that grows as it is written; reading and writing share one position. */
export class ByteArray {
  private bytes: Uint8Array;
  private view: DataView;
  private end: number;
  position = 0;

  constructor(source?: ArrayBuffer | Uint8Array) {
    this.bytes = source instanceof Uint8Array ? source : source ? new Uint8Array(source) : new Uint8Array(256);
    this.view = new DataView(this.bytes.buffer, this.bytes.byteOffset, this.bytes.byteLength);
    this.end = source ? this.bytes.length : 0;
  }

  get length(): number {
    return this.end;
  }

  /** Shorter cuts the end off. */
  set length(length: number) {
    this.reserve(length);
    if (length > this.end) this.bytes.fill(0, this.end, length);
    this.end = length;
    this.position = Math.min(this.position, length);
  }

  get bytesAvailable(): number {
    return this.end - this.position;
  }

  clear(): void {
    this.end = 0;
    this.position = 0;
  }

  /** The written bytes, shared, not copied. */
  get data(): Uint8Array {
    return this.bytes.subarray(0, this.end);
  }

  private reserve(size: number): void {
    if (size <= this.bytes.length) return;
    const larger = new Uint8Array(Math.max(size, this.bytes.length * 2));
    larger.set(this.bytes.subarray(0, this.end));
    this.bytes = larger;
    this.view = new DataView(larger.buffer);
  }

  /** Makes room for a value and gives the place where it belongs. */
  private claim(size: number): number {
    const at = this.position;
    this.reserve(at + size);
    this.position = at + size;
    if (this.position > this.end) this.end = this.position;
    return at;
  }

  writeInt8(value: number): void {
    const at = this.claim(1);
    this.view.setInt8(at, value);
  }
  writeInt16(value: number): void {
    const at = this.claim(2);
    this.view.setInt16(at, value, true);
  }
  writeInt32(value: number): void {
    const at = this.claim(4);
    this.view.setInt32(at, value, true);
  }

  writeBytes(source: Uint8Array): void {
    const at = this.claim(source.length);
    this.bytes.set(source, at);
  }

  /** UTF-8 behind an unsigned 16-bit count of its bytes; false when it is too long for that. */
  writeText(text: string): boolean {
    const at = this.position;
    this.reserve(at + 2 + text.length * 3);
    let size = 0;
    const plain = text.length < 40 ? asciiInto(text, this.bytes, at + 2) : -1;
    size = plain >= 0 ? plain : encoder.encodeInto(text, this.bytes.subarray(at + 2)).written;
    if (size > 0xffff) return false;
    this.view.setUint16(at, size, true);
    this.position = at + 2 + size;
    if (this.position > this.end) this.end = this.position;
    return true;
  }

  readInt8(): number {
    return this.view.getInt8(this.position++);
  }
  readInt16(): number {
    const at = this.position;
    this.position = at + 2;
    return this.view.getInt16(at, true);
  }
  readUint16(): number {
    const at = this.position;
    this.position = at + 2;
    return this.view.getUint16(at, true);
  }
  readInt32(): number {
    const at = this.position;
    this.position = at + 4;
    return this.view.getInt32(at, true);
  }
  readUint32(): number {
    const at = this.position;
    this.position = at + 4;
    return this.view.getUint32(at, true);
  }

  /** The next bytes as an array of their own, shared, not copied. */
  share(length: number): ByteArray {
    const at = this.position;
    this.position = at + length;
    return new ByteArray(this.bytes.subarray(at, at + length));
  }

  readBytes(length: number): Uint8Array {
    const at = this.position;
    this.position = at + length;
    return this.bytes.slice(at, at + length);
  }

  /** Broken UTF-8 gives replacement characters. */
  readUtf8(length: number): string {
    const at = this.position;
    const end = at + length;
    this.position = end;
    // Short plain texts are most of what arrives; the decoder's start costs more than they do.
    if (length < 24) {
      let text = '';
      let i = at;
      for (; i < end && this.bytes[i] < 0x80; i++) text += String.fromCharCode(this.bytes[i]);
      if (i === end) return text;
    }
    return decoder.decode(this.bytes.subarray(at, end));
  }
}

/** Writes a text of plain letters and gives its length; -1 when it holds others. */
function asciiInto(text: string, bytes: Uint8Array, at: number): number {
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    if (code > 0x7f) return -1;
    bytes[at + i] = code;
  }
  return text.length;
}
