import { classOf, type MessageId, type MessageOf } from "@/Protocol/client_protocol";

export interface Handler {
  readonly id: MessageId;
  readonly take: (body: Uint8Array) => void;
}

/** What to do when a message of the server comes. */
export const on = <Id extends MessageId>(
  id: Id,
  handle: (message: MessageOf<Id>) => void,
): Handler => ({ id, take: (body) => handle(classOf(id).decode(body)) });
