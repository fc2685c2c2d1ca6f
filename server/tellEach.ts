import type { MessageId, MessageOf } from "@/Protocol/client_protocol";
import { buildFrame } from "./frame";
import type { Player } from "./players/Player";

/** What many hear changes none of them: it is packed once, and nobody is saved for it. */
export function tellEach<Id extends MessageId>(
  players: readonly Player[],
  id: Id,
  fields?: Partial<MessageOf<Id>>,
): void {
  if (players.length === 0) return;
  const frame = buildFrame(id, fields);
  for (const { client } of players) client?.sendBytes(frame);
}
