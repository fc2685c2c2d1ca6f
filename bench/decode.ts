/*
 * Compares two decoders on the same fight message: the one in `proto`, and the one protobufjs
 * builds from the schema read at run time. Both first decode a body of each type in the schema, so
 * neither is measured fresh or used to a single kind of message. The message itself comes from
 * `fightFrame`, which bench/receive.ts uses too.
 */
import type { Type } from "protobufjs";
import { encode, proto } from "@/Protocol/client_protocol";
import { readProto, typesIn } from "../scripts/protoSchema";
import { compare, print } from "./measure";

/** A frame of a busy fight: 25 attacks with 4 hits each. */
export function fightFrame(): Uint8Array {
  const data = [];
  // 25 events with 4 hits each make 100 hits, and the enemy ids run from 3000 to 3099 without a
  // repeat.
  for (let i = 0; i < 25; i++) {
    const attacks = [];
    for (let j = 0; j < 4; j++)
      attacks.push(
        new proto.FightAttackData({
          playerTag: i % 2,
          towerId: 200 + i,
          enmeyId: 3000 + 4 * i + j,
          damage: 500 + 77 * i,
          isCritical: j === 0,
          skillID: 1200 + j,
          dead: j === 3,
          extraMana: j === 3 ? 10 : 0,
        }),
      );
    const attackEnemy = new proto.FightEvtAttackEnemy({ attacks });
    data.push(new proto.FightEvtData({ evt: proto.FightEvtNum.AttackEnemy, attackEnemy }));
  }
  return encode(new proto.Msg_FightEvent({ timestamp: 61_250, data, mana: [250, 310] }));
}

/** Bodies of all kinds of messages: a client that has run for a while has seen many. */
function decodeOneOfEach(types: Type[]): void {
  const bodies = types.map((type) => {
    // Single int32 fields get the values 1, 2, 3 and so on. The others stay unset, so a type
    // without such a field is encoded as an empty body.
    const numbers = type.fieldsArray.filter((field) => field.type === "int32" && !field.repeated);
    const values = Object.fromEntries(numbers.map(({ name }, i) => [name, i + 1]));
    return { type, body: type.encode(values).finish() };
  });
  for (let i = 0; i < 20; i++)
    for (const { type, body } of bodies) {
      type.decode(body);
      proto[type.name as "Msg_FightEvent"].decode(body);
    }
}

/** Decoding fight messages, beside the decoder that protobufjs makes for each of its types. */
export default function benchDecode(): void {
  const types = readProto();
  decodeOneOfEach(typesIn(types));
  const theirs = types.lookupType("Msg_FightEvent");
  // Copied into a plain Uint8Array, since protobufjs chooses another reader when it is given a
  // Buffer.
  const frame = new Uint8Array(fightFrame());
  const rounds = 200;
  const [our, their] = compare(
    100,
    () => {
      for (let i = 0; i < rounds; i++) proto.Msg_FightEvent.decode(frame);
    },
    () => {
      for (let i = 0; i < rounds; i++) theirs.decode(frame);
    },
  );
  // `compare` gives milliseconds for all the rounds: 4 ms for 200 of them are 20.0 µs for one.
  const micros = (time: number) => `${((time / rounds) * 1000).toFixed(1)} µs`;
  print("decoding a fight frame with 100 hits", micros(our));
  print("the same by protobufjs itself", micros(their));
  print("ratio", `${(our / their).toFixed(2)} (aim: 1.5 or less)`);
}
