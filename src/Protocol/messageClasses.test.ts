/*
 * Compares the message classes with protobufjs itself, which serves as the reference for the wire
 * format. A schema is parsed once and goes two ways: through `compactSchema` and `buildMessages`
 * into the classes under test, and directly into `theirs`. Each sample is then encoded by one side
 * and decoded by the other, so an error made alike in our reading and writing still shows. The
 * remaining tests cover defaults, unknown fields, shared readers and writers, and broken bodies.
 */
import protobuf from "protobufjs";
import { expect, test } from "vitest";
import { compactSchema } from "../../scripts/protoSchema";
import { encode, type Message, type MessageClass } from "./messageClasses";
import { buildMessages } from "./messageSchema";

/**
 * The field numbers matter: r has the tag 2000 << 3 | 2 = 16002, which takes two bytes and so
 * bypasses the one-byte short cut in `read`. OtherKinds reuses the numbers 1, 7 and 14 with other
 * wire types, but keeps r as it is.
 */
const root = protobuf
  .parse(`
  syntax = "proto3";
  package proto;
  enum Color { Red = 0; Green = 5; }
  message Item { int32 id = 1; repeated Item parts = 2; }
  message Kinds {
    int32 a = 1; uint32 b = 2; sint32 c = 3; int64 d = 4; uint64 e = 5; sint64 f = 6; bool g = 7;
    fixed32 h = 8; sfixed32 i = 9; fixed64 j = 10; sfixed64 k = 11; float l = 12; double m = 13;
    string n = 14; bytes o = 15; Color p = 16; Item q = 17; Item r = 2000 [(required) = true];
    repeated int32 la = 20; repeated sint64 lf = 21; repeated double lm = 22; repeated bool lg = 23;
    repeated string ln = 24; repeated Item lq = 25; repeated Color lp = 26;
    repeated int32 unpacked = 27 [packed = false];
    map<int32, int32> ma = 30; map<string, Item> mq = 31;
  }
  message Bare {}
  message OtherKinds { string a = 1; fixed32 g = 7; int32 n = 14; Item r = 2000; }
`)
  .root.resolveAll();
const { proto } = buildMessages(compactSchema(root.lookup("proto") as protobuf.Namespace));
const Item = proto.Item as MessageClass;
const Kinds = proto.Kinds as MessageClass;
const Bare = proto.Bare as MessageClass;
const OtherKinds = proto.OtherKinds as MessageClass;
const theirs = root.lookupType("Kinds");

/** Every kind of field, with what is easily lost: signs, large numbers, zeros, empty records. */
const samples: Record<string, Record<string, unknown>> = {
  "small numbers": { a: 1, b: 127, c: 1, d: 128, e: 16383, f: 16384, g: true, h: 1, j: 1, p: 5 },
  "negative numbers": { a: -1, c: -2, d: -3, f: -4, i: -5, k: -6, l: -0.5, m: -0.1 },
  "largest signed numbers": { a: 2 ** 31 - 1, d: 2 ** 53 - 1, f: -(2 ** 53) + 1, k: 2 ** 53 - 1 },
  "largest unsigned numbers": { b: 2 ** 32 - 1, e: 2 ** 53 - 1, h: 2 ** 32 - 1, j: 2 ** 53 - 1 },
  "texts and bytes": { n: "塔 and 🂡", o: new Uint8Array([0, 255]), ln: ["", "b"] },
  "lists of numbers": { la: [0, -1, 300], lf: [0, -(2 ** 40)], lm: [0, 0.1], lg: [true, false] },
  "lists that aren't packed": { unpacked: [0, 7, -7] },
  records: { q: { id: 3, parts: [{ id: 4 }, {}] }, r: { id: 1 }, lq: [{}, { id: 200 }] },
  "an empty record": { q: {} },
  "maps of numbers": {
    ma: new Map([
      [0, 0],
      [-5, 7],
    ]),
  },
  "maps of records": {
    mq: new Map([
      ["x", { id: 1 }],
      ["y", {}],
    ]),
  },
};

test.each(Object.entries(samples))("%s travel both ways as protobufjs has them", (_, sample) => {
  // protobufjs holds maps as plain objects, so the key -5 turns into the text "-5" on their side
  // only.
  const forThem = Object.fromEntries(
    Object.entries(sample).map(([name, value]) => [
      name,
      value instanceof Map ? Object.fromEntries(value) : value,
    ]),
  );
  // On Node, protobufjs can finish with a Buffer; the copy is a plain Uint8Array, as `Net` hands
  // to its listeners.
  const theirBody = new Uint8Array(theirs.encode(theirs.fromObject(forThem)).finish());
  expect(Kinds.decode(theirBody)).toMatchObject(sample);
  const ourBody = new Uint8Array(encode(new Kinds(sample)));
  // Without `longs: Number` their 64-bit values could come back as objects and not match the plain
  // numbers of the sample.
  expect(theirs.toObject(theirs.decode(ourBody), { longs: Number })).toMatchObject(forThem);
});

test("what was never set reads as nothing, and no two messages share a list", () => {
  // The constructor and `read` each fill in `shape.own` by themselves, so both ways are tried. The
  // changes below would show up in the fresh message after the loop if a list, map or record were
  // shared.
  for (const message of [new Kinds(), Kinds.decode(new Uint8Array())]) {
    expect([message.a, message.d, message.g, message.n, message.p]).toEqual([0, 0, false, "", 0]);
    expect([message.q, message.r]).toEqual([null, new Item()]);
    (message.la as number[]).push(1);
    (message.ma as Map<number, number>).set(1, 1);
    (message.r as Message).id = 1;
  }
  expect(new Kinds()).toMatchObject({ la: [], ma: new Map(), r: { id: 0 } });
  // An id of 0 equals the value on the prototype, so `write` skips it and no byte remains.
  expect(encode(new Item())).toHaveLength(0);
});

test("a message made of values takes them as they are and leaves out what is missing", () => {
  const parts = [new Item()];
  // The null is passed over and id falls back to the prototype's 0, while the given list replaces
  // the one just made, without a copy.
  const item = new Item({ id: null, parts });
  expect(item.id).toBe(0);
  expect(item.parts).toBe(parts);
  expect(new Item(item)).toEqual(item);
});

test("fields that a class doesn't know, or knows as another kind, are passed over", () => {
  // Here a is written with the tag 1 << 3 | 0 = 8, but OtherKinds knows field 1 as a text with the
  // tag 10. The lookup by tag fails, and `skipType` steps over both bytes of the 300.
  const body = encode(new Kinds({ ...samples.records, a: 300, g: true, l: 1.5, m: 2, n: "text" }));
  expect(Object.keys(Bare.decode(body))).toEqual([]);
  expect(OtherKinds.decode(body)).toMatchObject({ a: "", n: 0, g: 0, r: { id: 1 } });
});

test("messages can follow one another in one writer and one reader", () => {
  const writer = Item.encode(new Item({ id: 300 }));
  // Has to be taken before the second message joins the writer. The first one is three bytes long:
  // its tag and two bytes for 300.
  const length = writer.pos;
  expect(Item.encode(new Item({ id: 5 }), writer)).toBe(writer);
  const reader = protobuf.Reader.create(writer.finish());
  expect(Item.decode(reader, length).id).toBe(300);
  // Without a length, decoding runs on from the reader's position to the end of the buffer.
  expect(Item.decode(reader).id).toBe(5);
});

// Tags in these bodies: 0x08 is a, 0x72 is n, 0x8a 0x01 is q and 0xa2 0x01 is the packed la. The
// record that ends inside a field claims one byte, its tag; the value lies behind that end, so
// `expectEnd` throws although the buffer has more to give.
test.each([
  ["a tag that is cut off", [0x80]],
  ["a body of zeros", [0, 0]],
  ["a number that is cut off", [0x08, 0xff]],
  ["a text that is cut off", [0x72, 5, 97]],
  ["a record that is cut off", [0x8a, 0x01, 9, 0x08, 1]],
  ["a record that ends inside a field", [0x8a, 0x01, 1, 0x08, 1]],
  ["a list that ends inside a number", [0xa2, 0x01, 1, 0x80, 1]],
  ["a kind of field that doesn't exist", [0x0f, 1]],
])("%s makes decoding fail", (_, body) => {
  expect(() => Kinds.decode(new Uint8Array(body))).toThrow();
});
