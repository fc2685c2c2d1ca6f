import { classOf, type MessageId, type MessageOf } from "@/Protocol/client_protocol";
import { nameOf } from "../../server/frame";

/** Messages that one side sent and the test hasn't read yet. */
export class Mailbox {
  private frames: Uint8Array[] = [];

  put(frame: Uint8Array): void {
    this.frames.push(frame);
  }

  /** The first message under an id; the next call takes the next. */
  take<Id extends MessageId>(id: Id): MessageOf<Id> {
    const index = this.frames.findIndex((frame) => idOf(frame) === id);
    if (index < 0) throw new Error(`There is no ${nameOf(id)}, only: ${this.names}`);
    const [frame] = this.frames.splice(index, 1);
    return classOf(id).decode(frame!.subarray(2));
  }

  get names(): string[] {
    return this.frames.map((frame) => nameOf(idOf(frame)));
  }

  clear(): void {
    this.frames = [];
  }
}

const idOf = (frame: Uint8Array): number => frame[0]! | (frame[1]! << 8);
