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

/** How many of the values that came up under a name are worth another try. */
const MEMORY = 30;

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

  /** The same for a message that came from there. */
  learnFrom(frame: Uint8Array): void {
    const type = classOf(frame[0]! | (frame[1]! << 8));
    if (type) this.learn(type.decode(frame.subarray(2)));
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
