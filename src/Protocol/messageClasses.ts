import { Reader, util, Writer } from "protobufjs/minimal.js";

/** How one value travels, be it a number, a text or a whole message. */
interface Codec {
  wire: number;
  /** What a field reads as that was never set. */
  unset: unknown;
  /** Makes the value of a record that is always there. */
  make?: () => Message;
  read(reader: Reader): unknown;
  write(writer: Writer, value: unknown): void;
}

const scalar = <T>(
  wire: number,
  unset: T,
  read: (reader: Reader) => T,
  write: (writer: Writer, value: T) => Writer,
): Codec => ({ wire, unset, read, write: (writer, value) => write(writer, value as T) });

/** The runtime reads 64 bits as an object of its own; the client wants plain numbers. */
const whole = (value: Parameters<typeof util.LongBits.from>[0], unsigned = false) =>
  util.LongBits.from(value).toNumber(unsigned);

// biome-ignore format: a table
export const scalars: Record<string, Codec> = {
  int32: scalar(0, 0, (r) => r.int32(), (w, v) => w.int32(v)),
  uint32: scalar(0, 0, (r) => r.uint32(), (w, v) => w.uint32(v)),
  sint32: scalar(0, 0, (r) => r.sint32(), (w, v) => w.sint32(v)),
  int64: scalar(0, 0, (r) => whole(r.int64()), (w, v) => w.int64(v)),
  uint64: scalar(0, 0, (r) => whole(r.uint64(), true), (w, v) => w.uint64(v)),
  sint64: scalar(0, 0, (r) => whole(r.sint64()), (w, v) => w.sint64(v)),
  bool: scalar(0, false, (r) => r.bool(), (w, v) => w.bool(v)),
  fixed64: scalar(1, 0, (r) => whole(r.fixed64(), true), (w, v) => w.fixed64(v)),
  sfixed64: scalar(1, 0, (r) => whole(r.sfixed64()), (w, v) => w.sfixed64(v)),
  double: scalar(1, 0, (r) => r.double(), (w, v) => w.double(v)),
  string: scalar(2, "", (r) => r.string(), (w, v) => w.string(v)),
  bytes: scalar(2, new Uint8Array(), (r) => r.bytes(), (w, v) => w.bytes(v)),
  fixed32: scalar(5, 0, (r) => r.fixed32(), (w, v) => w.fixed32(v)),
  sfixed32: scalar(5, 0, (r) => r.sfixed32(), (w, v) => w.sfixed32(v)),
  float: scalar(5, 0, (r) => r.float(), (w, v) => w.float(v)),
};

/** A field as a tag announces it. */
interface Field {
  name: string;
  tag: number;
  codec: Codec;
  isList: boolean;
  isMap: boolean;
  /** A list of numbers behind one tag. */
  isPacked: boolean;
  // What fights are made of; `read` has short cuts for it.
  isNumber: boolean;
  isFlag: boolean;
  record: MessageClass | null;
}

/** What all message classes have in common. Static tables tell the fields of each. */
export class Message {
  [field: string]: unknown;

  static encode: (message: Message, writer?: Writer) => Writer;
  static decode: (body: Uint8Array | Reader, length?: number) => Message;
  static fields: Field[];
  static byTag: Field[];
  /** Makes the values that no two instances share: lists, maps, records that are always there. */
  static own: [name: string, make: () => unknown][];

  constructor(values: Record<string, unknown> = {}) {
    for (const [name, make] of new.target.own) this[name] = make();
    for (const [name, value] of Object.entries(values)) if (value != null) this[name] = value;
  }
}

export type MessageClass = typeof Message;

/** A class without fields; its name shows in logs. */
export function newClass(name: string): MessageClass {
  const type = { [name]: class extends Message {} }[name]!;
  type.encode = (message, writer = Writer.create()) => write(type, message, writer);
  type.decode = (body, length) => {
    const reader = body instanceof Uint8Array ? Reader.create(body) : body;
    return read(type, reader, length === undefined ? reader.len : reader.pos + length);
  };
  type.fields = [];
  type.byTag = [];
  type.own = [];
  return type;
}

/** The body under which a message travels. */
export function encode(message: Message): Uint8Array {
  return (message.constructor as MessageClass).encode(message).finish();
}

function write(type: MessageClass, message: Message, writer: Writer): Writer {
  for (const { name, tag, codec, isList, isMap, isPacked } of type.fields) {
    const value = message[name];
    // What is left out reads as unset, numbers as 0.
    if (value == null || value === type.prototype[name]) continue;
    if (isPacked) {
      const list = value as unknown[];
      if (list.length === 0) continue;
      writer.uint32(tag).fork();
      for (const item of list) codec.write(writer, item);
      writer.ldelim();
    } else if (isList) {
      for (const item of value as unknown[]) codec.write(writer.uint32(tag), item);
    } else if (isMap) {
      for (const [key, item] of value as Map<unknown, unknown>)
        codec.write(writer.uint32(tag), { key, value: item });
    } else {
      codec.write(writer.uint32(tag), value);
    }
  }
  return writer;
}

/** Fights send thousands of small numbers a second: those take a short cut past the reader. */
function read(type: MessageClass, reader: Reader, end: number): Message {
  const message: Message = Object.create(type.prototype);
  const { byTag, own } = type;
  for (let i = 0; i < own.length; i++) message[own[i]![0]] = own[i]![1]();
  const { buf } = reader;
  let { pos } = reader;
  while (pos < end) {
    let tag = buf[pos]!;
    if (tag < 128) {
      pos += 1;
    } else {
      reader.pos = pos;
      tag = reader.uint32();
      pos = reader.pos;
    }
    const field = byTag[tag];
    if (field === undefined) {
      reader.pos = pos;
      reader.skipType(tag & 7);
      pos = reader.pos;
      continue;
    }
    const low = buf[pos]!;
    if (field.isNumber && low < 128) {
      message[field.name] = low;
      pos += 1;
    } else if (field.isNumber && buf[pos + 1]! < 128) {
      message[field.name] = (low & 127) | (buf[pos + 1]! << 7);
      pos += 2;
    } else if (field.isFlag && low < 2) {
      message[field.name] = low === 1;
      pos += 1;
    } else {
      reader.pos = pos;
      if (field.isPacked) {
        const list = message[field.name] as unknown[];
        const end = reader.uint32() + reader.pos;
        while (reader.pos < end) list.push(field.codec.read(reader));
        expectEnd(reader, end);
      } else {
        const value = field.record
          ? read(field.record, reader, reader.uint32() + reader.pos)
          : field.codec.read(reader);
        if (field.isList) (message[field.name] as unknown[]).push(value);
        else if (field.isMap) {
          const pair = value as Message;
          (message[field.name] as Map<unknown, unknown>).set(pair.key, pair.value);
        } else message[field.name] = value;
      }
      pos = reader.pos;
    }
  }
  reader.pos = pos;
  expectEnd(reader, end);
  return message;
}

function expectEnd(reader: Reader, end: number): void {
  if (reader.pos !== end) throw new RangeError("a field reaches past the end of its message");
}

const record = (type: MessageClass): Codec => ({
  wire: 2,
  unset: null,
  read: (reader) => read(type, reader, reader.uint32() + reader.pos),
  write: (writer, value) => write(type, value as Message, writer.fork()).ldelim(),
});

/** `!`: a record that is always there. */
export type Label = "*" | "!" | "";

export function addField(
  type: MessageClass,
  name: string,
  number: number,
  of: string | MessageClass,
  label: Label,
  key?: string,
): void {
  let codec = typeof of === "string" ? scalars[of]! : record(of);
  let rec = typeof of === "string" ? null : of;
  if (key) {
    rec = newClass("Pair");
    addField(rec, "key", 1, key, "");
    addField(rec, "value", 2, of, "!");
    codec = record(rec);
    type.own.push([name, () => new Map()]);
  } else if (label === "*") type.own.push([name, () => []]);
  else {
    type.prototype[name] = codec.unset;
    if (label === "!" && rec) {
      const R = rec;
      type.own.push([name, () => new R()]);
    }
  }
  const isList = label === "*";
  const isPacked = isList && codec.wire !== 2;
  const tag = (number << 3) | codec.wire;
  const field: Field = {
    name,
    tag,
    codec,
    isList,
    isMap: key !== undefined,
    isPacked: false,
    isNumber: !isList && (of === "int32" || of === "int64"),
    isFlag: !isList && of === "bool",
    record: rec,
  };
  type.byTag[tag] = field;
  if (isPacked) {
    const packed = { ...field, tag: (number << 3) | 2, isPacked };
    type.byTag[packed.tag] = packed;
    type.fields.push(packed);
  } else type.fields.push(field);
}
