/**
 * Computes a SHA-1 digest. `sha1` has the text packed into big-endian words, feeds them to
 * `addBlock` 16 at a time, each call starting from the state that the last one returned, and
 * prints the five words of the final state.
 */
type State = readonly [a: number, b: number, c: number, d: number, e: number];

const START: State = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476, 0xc3d2e1f0];

/** The constant and the mixing function of each quarter of the 80 rounds. */
const quarters: readonly [number, (b: number, c: number, d: number) => number][] = [
  [0x5a827999, (b, c, d) => (b & c) | (~b & d)],
  [0x6ed9eba1, (b, c, d) => b ^ c ^ d],
  [0x8f1bbcdc, (b, c, d) => (b & c) | (b & d) | (c & d)],
  [0xca62c1d6, (b, c, d) => b ^ c ^ d],
];

/**
 * The right shift has to be unsigned: words may be negative, and copies of the sign bit would
 * spoil the low bits.
 */
const turn = (word: number, bits: number): number => (word << bits) | (word >>> (32 - bits));

/** The digest in hexadecimal digits. Of each character its low 8 bits count. */
export function sha1(text: string): string {
  const words = padded(text);
  let state = START;
  // `addBlock` pushes 64 more words onto what it gets, so each block is copied into an array of
  // its own.
  for (let start = 0; start < words.length; start += 16)
    state = addBlock(state, [...words.subarray(start, start + 16)]);
  return state.map((word) => (word >>> 0).toString(16).padStart(8, "0")).join("");
}

/** The text, a closing bit and the length, in blocks of 16 words. */
function padded(text: string): Int32Array {
  const { length } = text;
  // The closing byte and 8 bytes of length must fit, too: 55 characters still take one block, 56
  // take two.
  const words = new Int32Array((((length + 8) >> 6) + 1) * 16);
  const put = (byte: number, at: number) => {
    words[at >> 2]! |= (byte & 255) << (24 - (at % 4) * 8);
  };
  for (let i = 0; i < length; i++) put(text.charCodeAt(i), i);
  put(128, length);
  words[words.length - 1] = length * 8;
  return words;
}

function addBlock(state: State, words: number[]): State {
  let [a, b, c, d, e] = state;
  for (let round = 0; round < 80; round++) {
    if (round >= 16) {
      const [w, x, y, z] = [3, 8, 14, 16].map((back) => words[round - back]!);
      words.push(turn(w! ^ x! ^ y! ^ z!, 1));
    }
    const [constant, mix] = quarters[Math.floor(round / 20)]!;
    const next = (turn(a, 5) + mix(b, c, d) + e + constant + words[round]!) | 0;
    [a, b, c, d, e] = [next, a, turn(b, 30), c, d];
  }
  // These sums may exceed 32 bits. The bitwise operators cut them down in the next block, and `>>>
  // 0` does so at the end.
  return [state[0] + a, state[1] + b, state[2] + c, state[3] + d, state[4] + e];
}
