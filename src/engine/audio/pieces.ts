/** Each part of a file says its length in four bytes and its kind in four more; this kind begins a piece. */
const BEGINNING = 'ftyp';
const HEAD = 8;

/**
 * The files of long sounds are chains of short ones, each a whole file, which follow each other without a gap. Fails when
 * the end is missing.
 */
export function piecesOf(file: ArrayBuffer): ArrayBuffer[] {
  const view = new DataView(file);
  const beginnings: number[] = [];
  let at = 0;
  while (at + HEAD <= file.byteLength) {
    const kind = String.fromCharCode(...new Uint8Array(file, at + 4, 4));
    if (kind === BEGINNING) beginnings.push(at);
    at += Math.max(view.getUint32(at), HEAD);
  }
  if (at !== file.byteLength) throw new Error('the file is cut off');
  return beginnings.map((start, i) => file.slice(start, beginnings[i + 1]));
}

/** All sounds are recorded at this rate: pieces that were brought to another one each by itself would click at their seams. */
export const SAMPLE_RATE = 48000;
/** Samples in each of the packets that a sound is made of. */
const PACKET = 1024;
/** Where a file counts its packets. */
const COUNT = { mark: 'stsz', at: 12 };

/** How long a piece sounds: the packets at both its ends only help to decode their neighbours. */
export function secondsOf(piece: ArrayBuffer): number {
  const at = new TextDecoder('latin1').decode(piece).indexOf(COUNT.mark) + COUNT.at;
  return ((new DataView(piece).getUint32(at) - 2) * PACKET) / SAMPLE_RATE;
}
