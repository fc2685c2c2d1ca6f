import { classOf, type MessageId, type MessageOf } from "@/Protocol/client_protocol";
import type { Client } from "./Client";

const answers = new Map<number, (body: Uint8Array, client: Client) => void>();

/** Sets what happens when a client sends a message. What it answers goes through `client.send`. */
export function answer<Id extends MessageId>(
  id: Id,
  handler: (message: MessageOf<Id>, client: Client) => void,
): void {
  if (answers.has(id)) throw new Error(`Message ${id} is answered twice`);
  answers.set(id, (body, client) => handler(classOf(id).decode(body), client));
}

export const answerTo = (id: number) => answers.get(id);
