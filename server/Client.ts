import type { WebSocket } from "ws";
import type { MessageId, MessageOf } from "@/Protocol/client_protocol";
import { answerTo } from "./answer";
import { failureOf } from "./failure";
import { buildFrame, nameOf } from "./frame";

// Each file of the folder says which messages it answers.
import.meta.glob(["./answers/*.ts", "!**/*.test.ts"], { eager: true });

/** One connection of a player. */
export class Client {
  constructor(private readonly socket: Pick<WebSocket, "send" | "close">) {}

  send<Id extends MessageId>(id: Id, fields?: Partial<MessageOf<Id>>): void {
    this.sendBytes(buildFrame(id, fields));
  }

  /** Also what is no message, to see what a client makes of it. */
  sendBytes(bytes: Uint8Array): void {
    this.socket.send(bytes);
  }

  close(): void {
    this.socket.close();
  }

  receive(frame: Buffer): void {
    if (frame.length < 2) {
      console.warn("A client sent a broken frame");
      return;
    }
    const id = frame.readUInt16LE();
    if (!this.answer(id, frame.subarray(2))) {
      // No screen shall wait for ever.
      const failure = failureOf(id);
      if (failure) this.sendBytes(failure);
    }
  }

  private answer(id: number, body: Uint8Array): boolean {
    const answer = answerTo(id);
    if (!answer) {
      console.warn(`Nothing answers ${nameOf(id)} yet`);
      return false;
    }
    try {
      answer(body, this);
      return true;
    } catch (error) {
      console.error(`${nameOf(id)}:`, error);
      return false;
    }
  }
}
