import type { MessageId, MessageOf } from "@/Protocol/client_protocol";
import "@/testing/clock";
import { eachFile } from "@/testing/eachFile";
import { Mailbox } from "@/testing/Mailbox";
import { playSameFights } from "@/testing/sameFights";
// Its rows come back first.
import "@/testing/tables";
import { Client } from "./Client";
import { buildFrame } from "./frame";
import { World } from "./World";

/** Where the players of a test file meet. */
export let testWorld: World;
eachFile(() => {
  testWorld = new World();
  playSameFights(testWorld);
});

/** Plays a client, for tests of what the server answers. Needs no socket. */
export class TestClient {
  readonly inbox = new Mailbox();
  /** By the server. */
  isClosed = false;

  protected client = this.connect();

  protected connect(): Client {
    return new Client(
      {
        send: (frame: Uint8Array) => this.inbox.put(frame),
        close: () => {
          this.isClosed = true;
        },
      },
      testWorld,
    );
  }

  send<Id extends MessageId>(id: Id, fields?: Partial<MessageOf<Id>>): void {
    this.client.receive(Buffer.from(buildFrame(id, fields)));
  }

  /** What the server sent under an id; each call takes the next. */
  received<Id extends MessageId>(id: Id): MessageOf<Id> {
    return this.inbox.take(id);
  }

  /** The names of what the server sent besides. */
  get unread(): string[] {
    return this.inbox.names;
  }
}
