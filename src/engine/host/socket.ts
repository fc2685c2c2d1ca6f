import { after } from "../clock";
import { whenEntered } from "../entering";
import { fullAddress } from "./address";

export const SOCKET_OPEN = 1;

/** Seconds. Browsers wait a minute for the other side's, which a dead line never brings. */
const GOODBYE = 2;

/** A connection that carries binary messages. */
export interface Socket {
  /** 0 connecting, 1 open, 2 closing, 3 closed. */
  readonly readyState: number;
  send(message: ArrayBuffer): void;
  close(): void;
}

export interface SocketListener {
  opened(): void;
  received(message: ArrayBuffer): void;
  /** `closed` follows. */
  failed(): void;
  closed(reason: string): void;
}

/** The form that browsers gave their sockets and other hosts took over. */
export interface HostSocket extends Socket {
  binaryType: string;
  onopen: unknown;
  onmessage: unknown;
  onerror: unknown;
  onclose: unknown;
}

type SocketOpener = (url: string, certificate?: string) => HostSocket;

let open: SocketOpener = () => {
  throw new Error("No way to open sockets");
};

export function useSockets(opener: SocketOpener): void {
  open = opener;
}

/**
 * `certificate`: the file to check the server against, where the host can.
 * An address that the host refuses ends in `closed`, like one where nobody answers.
 */
export function openSocket(url: string, listener: SocketListener, certificate?: string): Socket {
  const address = url.startsWith("/") ? fullAddress(url).replace(/^http/, "ws") : url;
  try {
    const socket = open(address, certificate);
    socket.binaryType = "arraybuffer";
    let isOver = false;
    socket.onopen = () => whenEntered(() => listener.opened());
    socket.onmessage = ({ data }: { data: unknown }) => {
      // A dead line may come back to life, with all that it held.
      if (data instanceof ArrayBuffer && !isOver) whenEntered(() => listener.received(data));
    };
    socket.onerror = () => whenEntered(() => listener.failed());
    const end = (reason: string) => {
      if (isOver) return;
      isOver = true;
      whenEntered(() => listener.closed(reason));
    };
    socket.onclose = ({ reason }: { reason: string }) => end(reason);
    return {
      get readyState() {
        return isOver ? 3 : socket.readyState;
      },
      send: (message) => socket.send(message),
      close() {
        socket.close();
        after(GOODBYE, () => end("No goodbye"));
      },
    };
  } catch (error) {
    after(0, () => listener.closed(String(error)));
    return { readyState: 3, send() {}, close() {} };
  }
}
