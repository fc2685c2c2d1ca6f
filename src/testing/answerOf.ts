import type { WebSocket } from "ws";
import { classOf, type MessageId, type MessageOf } from "@/Protocol/client_protocol";

/** The next message of a kind that comes over a socket of one's own. */
export function answerOf<Id extends MessageId>(socket: WebSocket, id: Id): Promise<MessageOf<Id>> {
  return new Promise((resolve) => {
    const listen = (frame: Buffer) => {
      if (frame.readUInt16LE() !== id) return;
      socket.off("message", listen);
      resolve(classOf(id).decode(frame.subarray(2)));
    };
    socket.on("message", listen);
  });
}
