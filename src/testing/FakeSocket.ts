import { after } from "@/engine";
import type { HostSocket } from "@/engine/host/socket";

/** Stands in for a host's socket; whoever holds it plays the other end. */
export class FakeSocket implements HostSocket {
  readyState = 0;
  binaryType = "";
  onopen = () => {};
  onmessage = (_event: { data: unknown }) => {};
  onerror = () => {};
  onclose = (_event: { reason: string }) => {};

  constructor(
    readonly url: string,
    private readonly take: (frame: Uint8Array) => void,
  ) {}

  send(frame: ArrayBuffer): void {
    this.take(new Uint8Array(frame));
  }

  /** As with a real one, the end comes later. */
  close(): void {
    if (this.readyState > 1) return;
    this.readyState = 2;
    after(0, () => this.end());
  }

  open(): void {
    this.readyState = 1;
    this.onopen();
  }

  receive(frame: Uint8Array<ArrayBuffer>): void {
    this.onmessage({ data: frame.buffer });
  }

  end(reason = ""): void {
    if (this.readyState === 3) return;
    this.readyState = 3;
    this.onclose({ reason });
  }
}
