import { crc32, deflateSync } from 'node:zlib';

const SIGNATURE = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);

function chunk(name: string, data: Buffer): Buffer {
  const content = Buffer.concat([Buffer.from(name), data]);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  check.writeUInt32BE(crc32(content));
  return Buffer.concat([length, content, check]);
}

/** Dots as a picture: rows of bits in which 1 is black. */
export function pngOf(rows: readonly Buffer[]): Buffer {
  const header = Buffer.alloc(13);
  header.writeUInt32BE((rows[0]?.length ?? 1) * 8);
  header.writeUInt32BE(Math.max(rows.length, 1), 4);
  // One bit for each dot, in grey: there 1 is white.
  header[8] = 1;
  const lines = rows.map((row) => Buffer.concat([Buffer.of(0), Buffer.from(row.map((byte) => ~byte))]));
  const data = lines.length > 0 ? Buffer.concat(lines) : Buffer.of(0, 0xff);
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(data)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
