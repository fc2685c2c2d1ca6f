import {
  type Codec,
  encode,
  type Message,
  type MessageClass,
  scalars,
} from "@/Protocol/messageClasses";
import { buildMessages } from "@/Protocol/messageSchema";
import { compactSchema, readProto } from "../scripts/protoSchema";
import type { Random } from "../server/fight/Random";

const { classOf } = buildMessages(compactSchema(readProto()));

const ODD_NUMBERS = [-1, 1000, 99_999, 2 ** 31 - 1, -(2 ** 31)];
const ODD_TEXTS = ["", "0", "__proto__", "../accounts", "<b>小明</b>", "龙".repeat(500)];

/** Bytes that the server takes at once. */
export const LARGEST = 16 << 10;

/** How many of the values that came up under a name are worth another try. */
const MEMORY = 30;

const read = (frame: Uint8Array): Message | null =>
  classOf(frame[0]! | (frame[1]! << 8))?.decode(frame.subarray(2)) ?? null;

interface Place {
  readonly record: Message;
  readonly name: string;
  readonly codec: Codec;
  readonly isList: boolean;
}

/** All lists, numbers and texts of a message, however deep. */
function placesIn(record: Message): Place[] {
  const { fields } = (record.constructor as MessageClass).shape;
  return fields.flatMap(({ name, codec, isList, isMap }) => {
    const value = record[name];
    if (isMap || value == null) return [];
    const place = { record, name, codec, isList };
    const inside = codec.make ? ([value].flat() as Message[]).flatMap(placesIn) : [];
    const isChangeable = isList || typeof value === "number" || typeof value === "string";
    return isChangeable ? [place, ...inside] : inside;
  });
}

/**
 * Fills messages of any kind: often with what came up under the same name before, for that is what
 * hits.
 */
export class RandomMessages {
  private readonly known = new Map<string, unknown[]>();

  constructor(private readonly random: Random) {}

  /** Notes all values of something that the other side knows. */
  learn(record: object): void {
    for (const [name, value] of Object.entries(record)) {
      if (typeof value === "object" && value !== null)
        this.learn(Array.isArray(value) ? { [name]: value[0], ...value } : value);
      else this.note(name, value);
    }
  }

  /** The same for a message that came from there, which it answers. */
  learnFrom(frame: Uint8Array): Message | null {
    const message = read(frame);
    if (message) this.learn(message);
    return message;
  }

  note(name: string, value: unknown): void {
    const key = name.toLowerCase();
    const values = this.known.get(key) ?? [];
    this.known.set(key, values);
    values[values.length < MEMORY ? values.length : this.random.below(MEMORY)] = value;
  }

  /** A message as it travels. */
  frame(id: number): Uint8Array<ArrayBuffer> {
    const type = classOf(id);
    if (!type) throw new Error(`There is no message ${id}`);
    return new Uint8Array([id & 0xff, id >> 8, ...encode(this.fill(type, 0))]);
  }

  /** The same message again, but for one value that never came up, or a list as long as can be. */
  vary(frame: Uint8Array, number: number): Uint8Array {
    const message = read(frame);
    const places = message ? placesIn(message) : [];
    if (!message || places.length === 0) return frame;
    const { record, name, codec, isList } = this.random.oneOf(places);
    // There are robots without end.
    if (!isList) record[name] = codec === scalars.string ? `r${number}` : number;
    else {
      const list = record[name] as unknown[];
      const empty = codec.make?.() ?? codec.unset;
      let more = [list.length > 0 && this.random.below(2) === 0 ? list[0] : empty];
      for (; encode(message).length < LARGEST / 2; more = [...more, ...more])
        record[name] = [...list, ...more];
    }
    return new Uint8Array([...frame.subarray(0, 2), ...encode(message)]);
  }

  private fill(type: MessageClass, depth: number): Message {
    const { random } = this;
    const message = new type();
    for (const { name, codec, isList, isMap } of type.shape.fields) {
      if (isMap || random.below(8) === 0) continue;
      const length = depth > 2 ? 0 : random.below(random.below(50) === 0 ? 200 : 4);
      message[name] = isList
        ? Array.from({ length }, () => this.value(name, codec, depth))
        : this.value(name, codec, depth);
    }
    return message;
  }

  private value(name: string, codec: Codec, depth: number): unknown {
    const { random } = this;
    const empty = codec.make?.();
    if (empty) return depth > 2 ? empty : this.fill(empty.constructor as MessageClass, depth + 1);
    if (codec === scalars.bool) return random.below(2) === 1;
    if (codec === scalars.bytes) return new Uint8Array(random.below(20));
    const isText = codec === scalars.string;
    const values = this.known.get(name.toLowerCase()) ?? this.known.get("id") ?? [];
    const fitting = values.filter((value) => typeof value === (isText ? "string" : "number"));
    const dice = random.below(20);
    if (dice === 0) return random.oneOf<unknown>(isText ? ODD_TEXTS : ODD_NUMBERS);
    if (fitting.length > 0 && dice < 14) return random.oneOf(fitting);
    return isText ? `${random.below(6)}` : random.below(6);
  }
}
