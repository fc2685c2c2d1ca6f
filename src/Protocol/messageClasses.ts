import { Reader, util, Writer } from "protobufjs/minimal.js";

/** How one value travels, be it a number, a text or a whole message. */
export interface Codec {
  wire: number;
  /** What a field reads as that was never set. */
  unset: unknown;
  /** An empty one, of a record. */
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

export const recordOf = (type: MessageClass): Codec => ({
  wire: 2,
  unset: null,
  make: () => new type(),
  read: (reader) => read(type.shape, reader, reader.size() + reader.pos),
  write: (writer, value) => write(type.shape, value as Message, writer.fork()).ldelim(),
});

interface Field {
  name: string;
  tag: number;
  codec: Codec;
  isList: boolean;
  /** A list of numbers behind one tag. */
  isPacked: boolean;
  isMap: boolean;
  isNumber: boolean;
  isFlag: boolean;
}

/** What reading and writing know of a class. */
interface Shape {
  prototype: Message;
  fields: Field[];
  byTag: Field[];
  /** Makes the values that no two instances share: lists, maps, records that are always there. */
  own: [name: string, make: () => unknown][];
}

/** What all message classes have in common. */
export class Message {
  [field: string]: unknown;

  static shape: Shape;
  static encode: (message: Message, writer?: Writer) => Writer;
  static decode: (body: Uint8Array | Reader, length?: number) => Message;

  constructor(values: Record<string, unknown> = {}) {
    for (const [name, make] of new.target.shape.own) this[name] = make();
    for (const [name, value] of Object.entries(values)) if (value != null) this[name] = value;
  }
}

export type MessageClass = typeof Message;

/** A class without fields; its name shows in logs. */
export function newClass(name: string): MessageClass {
  const type = { [name]: class extends Message {} }[name]!;
  const shape = { prototype: type.prototype, fields: [], byTag: [], own: [] };
  type.shape = shape;
  type.encode = (message, writer = Writer.create()) => write(shape, message, writer);
  type.decode = (body, length) => {
    const reader = body instanceof Uint8Array ? Reader.create(body) : body;
    return read(shape, reader, length === undefined ? reader.len : reader.pos + length);
  };
  return type;
}

/** `label`: `*` for a list, `!` for a record that is always there; `key`: of a map. */
export function addField(
  { shape }: MessageClass,
  name: string,
  number: number,
  label: string,
  codec: Codec,
  key?: Codec,
): void {
  if (key) {
    // A map travels as a list of records.
    const pair = newClass("Pair");
    addField(pair, "key", 1, "", key);
    addField(pair, "value", 2, "!", codec);
    codec = recordOf(pair);
  }
  const isList = label === "*";
  const make = key ? () => new Map() : isList ? () => [] : label === "!" ? codec.make : undefined;
  if (make) shape.own.push([name, make]);
  else shape.prototype[name] = codec.unset;

  const field = (wire: number, isPacked: boolean): Field => ({
    name,
    tag: (number << 3) | wire,
    codec,
    isList,
    isPacked,
    isMap: key !== undefined,
    isNumber: !isList && (codec === scalars.int32 || codec === scalars.int64),
    isFlag: !isList && codec === scalars.bool,
  });
  const single = field(codec.wire, false);
  shape.byTag[single.tag] = single;
  // Numbers may come one by one, too.
  const written = isList && codec.wire !== 2 ? field(2, true) : single;
  shape.byTag[written.tag] = written;
  shape.fields.push(written);
}

/** The body under which a message travels. */
export function encode(message: Message): Uint8Array {
  return (message.constructor as MessageClass).encode(message).finish();
}

function write(shape: Shape, message: Message, writer: Writer): Writer {
  for (const { name, tag, codec, isList, isPacked, isMap } of shape.fields) {
    const value = message[name];
    // What is left out reads as unset anyway.
    if (value == null || value === shape.prototype[name]) continue;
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
function read(shape: Shape, reader: Reader, end: number): Message {
  const message: Message = Object.create(shape.prototype);
  const { byTag, own } = shape;
  for (let i = 0; i < own.length; i++) message[own[i]![0]] = own[i]![1]();
  const { buf } = reader;
  let { pos } = reader;
  while (pos < end) {
    let tag = buf[pos]!;
    if (tag < 128) {
      pos += 1;
    } else {
      reader.pos = pos;
      tag = reader.tag();
      pos = reader.pos;
    }
    const field = byTag[tag];
    if (field === undefined) {
      reader.pos = pos;
      reader.skipType(tag & 7, 0, tag >>> 3);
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
      readField(field, reader, message);
      pos = reader.pos;
    }
  }
  reader.pos = pos;
  expectEnd(reader, end);
  return message;
}

function readField(field: Field, reader: Reader, message: Message): void {
  const { name, codec } = field;
  if (field.isPacked) {
    const list = message[name] as unknown[];
    const end = reader.size() + reader.pos;
    while (reader.pos < end) list.push(codec.read(reader));
    expectEnd(reader, end);
    return;
  }
  const value = codec.read(reader);
  if (field.isList) {
    (message[name] as unknown[]).push(value);
  } else if (field.isMap) {
    const pair = value as Message;
    (message[name] as Map<unknown, unknown>).set(pair.key, pair.value);
  } else {
    message[name] = value;
  }
}

function expectEnd(reader: Reader, end: number): void {
  if (reader.pos !== end) throw new RangeError("a field reaches past the end of its message");
}
