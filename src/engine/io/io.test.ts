import { strToU8, zipSync } from 'fflate';
import { expect, it, vi } from 'vitest';
import { ByteArray } from './ByteArray';
import { digest, fromBase64, readZipEntry, toBase64 } from './encode';
import { storage } from './storage';

it('a byte array reads back what was written, grows, and counts bytes of texts', () => {
  const bytes = new ByteArray();
  bytes.writeInt8(-5);
  bytes.writeInt16(-300);
  bytes.writeInt32(-70_000);
  expect([bytes.writeText('关羽 Guan'), bytes.writeText('x'.repeat(70_000))]).toEqual([true, false]);
  bytes.writeBytes(new Uint8Array(1000).fill(7));
  expect(bytes.length).toBe(7 + 2 + 11 + 1000);
  bytes.position = 0;
  expect([bytes.readInt8(), bytes.readInt16(), bytes.readInt32()]).toEqual([-5, -300, -70_000]);
  expect(bytes.readUtf8(bytes.readUint16())).toBe('关羽 Guan');
  expect([bytes.readBytes(1000)[999], bytes.bytesAvailable]).toEqual([7, 0]);
  // Little-endian.
  expect([...bytes.data.subarray(1, 3)]).toEqual([0xd4, 0xfe]);
});

it('one entry of a zip archive is read, a broken archive gives nothing', () => {
  const archive = zipSync({ 'a.json': strToU8('{}'), 'b.txt': strToU8('二') });
  const read = (bytes: Uint8Array, name?: string) => {
    const entry = readZipEntry(bytes, name);
    return entry && new TextDecoder().decode(entry);
  };
  expect([read(archive, 'b.txt'), read(archive), read(archive, 'c')]).toEqual(['二', '{}', undefined]);
  expect([read(archive.subarray(0, 40), 'b.txt'), read(new Uint8Array())]).toEqual([undefined, undefined]);
});

it('texts are encoded by their UTF-8', () => {
  expect([toBase64('三国'), fromBase64('5LiJ5Zu9')]).toEqual(['5LiJ5Zu9', '三国']);
  expect(digest('三国')).toBe('5434236d4ce93f31cb1a41d403eb0f56');
});

it('a refused storage lasts as long as the page', () => {
  const refuse = () => {
    throw new Error('refused');
  };
  vi.stubGlobal('localStorage', { getItem: refuse, setItem: refuse, removeItem: refuse, key: refuse, length: 0 });
  storage.setItem('name', 'Guan');
  expect([storage.getItem('name'), storage.keys()]).toEqual(['Guan', ['name']]);
  storage.removeItem('name');
  expect(storage.getItem('name')).toBeUndefined();
  vi.unstubAllGlobals();
});
