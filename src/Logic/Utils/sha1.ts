const turn = (word: number, bits: number): number => (word << bits) | (word >>> (32 - bits));

/** The constant and the mixing function of each quarter of the 80 rounds. */
const quarters: readonly [number, (b: number, c: number, d: number) => number][] = [
  [0x5a827999, (b, c, d) => (b & c) | (~b & d)],
  [0x6ed9eba1, (b, c, d) => b ^ c ^ d],
  [0x8f1bbcdc, (b, c, d) => (b & c) | (b & d) | (c & d)],
  [0xca62c1d6, (b, c, d) => b ^ c ^ d],
];

/** The digest in hexadecimal digits. Of each character its low 8 bits count. */
export function sha1(text: string): string {
  const { length } = text;
  const words = new Int32Array((((length + 8) >> 6) + 1) * 16);
  const addByte = (byte: number, at: number) => {
    words[at >> 2]! |= (byte & 255) << (24 - (at % 4) * 8);
  };
  for (let i = 0; i < length; i++) addByte(text.charCodeAt(i), i);
  addByte(128, length);
  words[words.length - 1] = length * 8;

  const state = Int32Array.of(0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476, 0xc3d2e1f0);
  for (let start = 0; start < words.length; start += 16) {
    const block = [...words.subarray(start, start + 16)];
    let [a, b, c, d, e] = state as unknown as [number, number, number, number, number];
    for (let round = 0; round < 80; round++) {
      if (round >= 16) {
        const mixed = block[round - 3]! ^ block[round - 8]! ^ block[round - 14]!;
        block.push(turn(mixed ^ block[round - 16]!, 1));
      }
      const [constant, mix] = quarters[Math.floor(round / 20)]!;
      const next = (turn(a, 5) + mix(b, c, d) + e + constant + block[round]!) | 0;
      [a, b, c, d, e] = [next, a, turn(b, 30), c, d];
    }
    for (const [i, value] of [a, b, c, d, e].entries()) state[i]! += value;
  }
  return [...state].map((word) => (word >>> 0).toString(16).padStart(8, "0")).join("");
}
