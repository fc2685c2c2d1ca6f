import {
  classOf,
  encode,
  FightPtl,
  type Message,
  type MessageId,
  type MessageOf,
  Ptl,
} from "@/Protocol/client_protocol";

/** A message as it travels. Fields that are left out keep their defaults. */
export function buildFrame<Id extends MessageId>(
  id: Id,
  fields: Partial<MessageOf<Id>> = {},
): Uint8Array<ArrayBuffer> {
  return frameOf(id, new (classOf(id))(fields));
}

/** The id in two bytes, low one first, then the body. */
export function frameOf(id: number, message: Message): Uint8Array<ArrayBuffer> {
  const body = encode(message);
  const frame = new Uint8Array(2 + body.length);
  frame[0] = id & 0xff;
  frame[1] = id >> 8;
  frame.set(body, 2);
  return frame;
}

/** For logs. */
export const nameOf = (id: number): string => Ptl[id] ?? FightPtl[id] ?? String(id);
