import { ByteArray } from '../engine/io/ByteArray';
import type { ProtoField } from './schema';
import { StreamParse } from './StreamParse';

/**
 * A frame is the length of what follows (4 bytes), the message id (2 bytes) and the payload: the message's fields in their order,
 * with nothing between them. Numbers are little-endian. Frames travel in binary WebSocket messages, which may cut them anywhere.
 */
const LENGTH_SIZE = 4;
const ID_SIZE = 2;
/** No message is this large: the peer is broken. */
const MAX_FRAME = 16 * 1024 * 1024;

/** The peer doesn't speak the protocol; nothing that it still sends can be read. */
export const BROKEN = Symbol('broken');

export interface Frame {
  id: number;
  /** Lies in the buffer itself: to be read before more bytes arrive. */
  payload: ByteArray;
}

/** Writes one whole frame; false when the message can't be encoded. */
export function writeFrame(stream: ByteArray, id: number, fields: readonly ProtoField[], data: object | undefined): boolean {
  stream.clear();
  stream.writeInt32(0);
  stream.writeInt16(id);
  if (!StreamParse.encode(fields, data, stream)) return false;
  stream.position = 0;
  stream.writeInt32(stream.length - LENGTH_SIZE);
  return true;
}

/** Cuts the bytes that arrive, in whatever pieces, into frames. */
export class FrameReader {
  private readonly stream = new ByteArray();

  append(bytes: Uint8Array): void {
    const { stream } = this;
    // What has been read makes room.
    if (stream.bytesAvailable) stream.data.copyWithin(0, stream.position);
    stream.length = stream.bytesAvailable;
    stream.position = stream.length;
    stream.writeBytes(bytes);
    stream.position = 0;
  }

  /** Takes the next frame out once all of it is there. */
  next(): Frame | undefined | typeof BROKEN {
    const { stream } = this;
    if (stream.bytesAvailable < LENGTH_SIZE + ID_SIZE) return undefined;
    const start = stream.position;
    const size = stream.readUint32();
    const id = stream.readUint16();
    if (size > MAX_FRAME) {
      this.clear();
      return BROKEN;
    }
    const payloadSize = Math.max(size - ID_SIZE, 0);
    if (stream.bytesAvailable < payloadSize) {
      stream.position = start;
      return undefined;
    }
    return { id, payload: stream.share(payloadSize) };
  }

  clear(): void {
    this.stream.clear();
  }
}
