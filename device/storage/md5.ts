const turns = [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21];
const constants = Array.from({ length: 64 }, (_, step) => Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32));

/** The MD5 hash of a file. The browsers' `crypto.subtle` doesn't support it. */
export function md5(file: ArrayBuffer): string {
  const bytes = new Uint8Array(Math.ceil((file.byteLength + 9) / 64) * 64);
  bytes.set(new Uint8Array(file));
  bytes[file.byteLength] = 0x80;
  const words = new DataView(bytes.buffer);
  words.setBigUint64(bytes.length - 8, BigInt(file.byteLength) * 8n, true);

  const sum = new Int32Array([0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476]);
  for (let block = 0; block < bytes.length; block += 64) {
    let [a = 0, b = 0, c = 0, d = 0] = sum;
    for (let step = 0; step < 64; step++) {
      const round = step >> 4;
      const [mixed, word] =
        round === 0
          ? [(b & c) | (~b & d), step]
          : round === 1
            ? [(d & b) | (~d & c), 5 * step + 1]
            : round === 2
              ? [b ^ c ^ d, 3 * step + 5]
              : [c ^ (b | ~d), 7 * step];
      const all = (a + mixed + (constants[step] ?? 0) + words.getInt32(block + (word % 16) * 4, true)) | 0;
      const turn = turns[round * 4 + (step % 4)] ?? 0;
      [a, d, c, b] = [d, c, b, (b + ((all << turn) | (all >>> (32 - turn)))) | 0];
    }
    for (const [index, part] of [a, b, c, d].entries()) sum[index] = (sum[index] ?? 0) + part;
  }
  return [...new Uint8Array(sum.buffer)].map((byte) => byte.toString(16).padStart(2, '0')).join('');
}
