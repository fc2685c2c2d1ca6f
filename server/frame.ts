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
  return new Uint8Array([id & 0xff, id >> 8, ...encode(message)]);
}

/** For logs. */
export const nameOf = (id: number): string => Ptl[id] ?? FightPtl[id] ?? String(id);
