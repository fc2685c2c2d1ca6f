import { classOf, type MessageId, type MessageOf } from "@/Protocol/client_protocol";
import type { Client } from "./Client";
import { cleanTexts } from "./cleanText";
import type { Player } from "./players/Player";
import type { World } from "./World";

const answers = new Map<number, (body: Uint8Array, client: Client) => void>();

/** Sets what happens when a player sends a message. What it answers goes through `player.send`. */
export function answer<Id extends MessageId>(
  id: Id,
  handler: (message: MessageOf<Id>, player: Player, world: World) => void,
): void {
  answerAnyone(id, (message, { player, world }) => {
    if (!player) throw new Error("Only players may send this");
    handler(message, player, world);
  });
}

/** The same for messages that come before the login, too. */
export function answerAnyone<Id extends MessageId>(
  id: Id,
  handler: (message: MessageOf<Id>, client: Client) => void,
): void {
  if (answers.has(id)) throw new Error(`Message ${id} is answered twice`);
  answers.set(id, (body, client) => {
    const message = classOf(id).decode(body);
    cleanTexts(message);
    handler(message, client);
  });
}

export const answerTo = (id: number) => answers.get(id);
