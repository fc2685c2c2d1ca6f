import { useSockets } from "@/engine/host/socket";
import type { MessageId, MessageOf } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { buildFrame } from "../../server/frame";
import { FakeSocket } from "./FakeSocket";

/** For samples: the client hears a message, as if it were connected. */
export function serverSays<Id extends MessageId>(id: Id, fields: Partial<MessageOf<Id>>): void {
  const socket = new FakeSocket("", () => {});
  useSockets(() => socket);
  Net.Connect("ws://server");
  socket.open();
  socket.receive(buildFrame(id, fields));
}
