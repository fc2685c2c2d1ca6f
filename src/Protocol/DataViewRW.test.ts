/*
 * Checks the byte layout of the writer and that the reader gets the same values back, then the
 * edges: texts cut within a character, windows inside a larger buffer, and steps past the end.
 * Expected bytes are spelled out, so an error made alike in both classes can't hide.
 */
import { expect, test } from "vitest";
import { DataViewReader, DataViewWriter } from "./DataViewRW";

/**
 * Without `markEnd` the marked length stays 0 and the result would be empty.
 */
function written(size: number, write: (writer: DataViewWriter) => void): number[] {
  const writer = new DataViewWriter(new ArrayBuffer(size));
  write(writer);
  writer.markEnd();
  return [...new Uint8Array(writer.getArrayBuffer())];
}

const reader = (...bytes: number[]) => new DataViewReader(new Uint8Array(bytes).buffer);

test("numbers are little-endian, and unsigned ones write the bits of signed ones", () => {
  const bytes = written(16, (writer) => {
    writer.setUint16(59000);
    writer.setInt8(-2);
    writer.setUint32(0xfffefdfc);
    writer.setBool(true);
    writer.setFloat64(-0.1);
  });
  // 59000 is 0xe678, so 0x78 comes first; -2 becomes 0xfe.
  expect(bytes.slice(0, 8)).toEqual([0x78, 0xe6, 0xfe, 0xfc, 0xfd, 0xfe, 0xff, 1]);

  const back = reader(...bytes);
  // The same bits read as signed: 59000 - 65536 = -6536.
  expect(back.getInt16()).toBe(-6536);
  back.resetPos();
  expect(back.getUint16()).toBe(59000);
  expect(back.getUint8()).toBe(254);
  expect(back.getInt32()).toBe(-66052);
  back.advance(-4);
  expect(back.getUint32()).toBe(0xfffefdfc);
  expect(back.getBool()).toBe(true);
  expect(back.getFloat64()).toBe(-0.1);
});

// The lengths count bytes, not characters: 2 + 3 + 4 = 9 in the third row. In the last, half a
// surrogate pair takes 3 bytes and "!" one.
test.each([
  ["", 0],
  ["abc", 3],
  ["é中😀", 9],
  ["\ud83d!", 4],
])("%j is written with its length and reads back", (text, length) => {
  const bytes = written(20, (writer) => writer.setString(text));
  expect(bytes.slice(0, 4)).toEqual([length, 0, 0, 0]);
  expect(bytes).toHaveLength(4 + length);
  const back = reader(...bytes);
  expect(back.getString(back.getInt32())).toBe(text);
});

// In the first two rows the length ends within a character, so the position stops behind its first
// byte. In the third, a byte that can't begin a character stands for its own value.
test.each([
  [[0xe4, 0xb8, 0xad], 2, "", 1],
  [[0x61, 0xf0, 0x9f, 0x98, 0x80], 4, "a", 2],
  [[0xa9], 1, "\u00a9", 1],
])("bytes %j read as a text of %i", (bytes, length, text, position) => {
  const cursor = reader(...bytes);
  expect(cursor.getString(length)).toBe(text);
  expect(cursor.getPos()).toBe(position);
});

test("a window is worked on in place", () => {
  const buffer = new ArrayBuffer(32);
  const writer = new DataViewWriter(buffer, 16, 4);
  writer.setInt8(7);
  writer.setInt8(8);
  expect(writer.getArrayBuffer().byteLength).toBe(0);
  writer.markEnd();
  expect(writer.getLen()).toBe(2);
  expect(writer.getDataView().byteLength).toBe(2);

  const back = new DataViewReader(buffer, 16, 4);
  expect(back.getInt8()).toBe(7);
  expect([back.getOffset(), back.getLen(), back.getBuffer()]).toEqual([16, 4, buffer]);
});

test("what would pass the end of the window fails and moves nothing", () => {
  // The buffer has room for 16 bytes, but the window ends at 6. From position 1 the text's length
  // and its first letter still fit; the second letter fails, and the position must return to 1.
  const writer = new DataViewWriter(new ArrayBuffer(16), 0, 6);
  writer.advance(1);
  for (const write of [() => writer.setString("abc"), () => writer.setFloat64(1)]) {
    expect(write).toThrow(RangeError);
    expect(writer.getPos()).toBe(1);
  }
  const short = reader(0x61, 0x62);
  expect(() => short.getString(3)).toThrow(RangeError);
  expect(short.getPos()).toBe(0);
});
