import { after, events, isValid, nativeApp, now } from "@/engine";
import { attempt } from "@/engine/errors";
import { openSocket, SOCKET_OPEN, type Socket, type SocketListener } from "@/engine/host/socket";
import { classOf, encode, type MessageId, type MessageOf } from "./client_protocol";
import { DataViewReader, DataViewWriter } from "./DataViewRW";
import { LOCAL_MESSAGE } from "./LocalMessage";
import type { PayloadOf } from "./LocalPayload";

export enum EXTRA_MSG {
  EXTRA_MSG_NONE = 0,
  EXTRA_MSG_CONNCET = 1,
  EXTRA_MSG_CLOSE = 2,
}

/** Seconds after which nobody waits for an answer any more. */
const LONGEST_ANSWER = 15;

type Handler<Target, Args extends unknown[]> = (this: Target, ...args: Args) => void;

/** May be left out where an event carries nothing. */
type Payload<Id extends LOCAL_MESSAGE> =
  undefined extends PayloadOf<Id> ? [payload?: PayloadOf<Id>] : [payload: PayloadOf<Id>];

/** The one connection to the game server, and the events that features send each other. */
export class Net {
  private static m_Ws?: Socket;
  private static m_Url?: string;
  private static m_RecvCallback?: (id: number) => void;

  static Connect(url: string): boolean {
    Net.m_Url = url;
    return Net.Reconnect();
  }

  /** False when there never was an address to connect to. */
  static Reconnect(): boolean {
    const url = Net.m_Url;
    if (url === undefined) return false;
    Net.Disconnect();
    const app = nativeApp();
    const certificate = app && url.startsWith("wss") ? app.pathOf("cacert.pem") : undefined;
    Net.m_Ws = openSocket(url, Net.socketListener, certificate);
    return true;
  }

  /** `delay`: milliseconds. */
  static ReconnectLater(delay = 3000): boolean {
    if (Net.m_Url === undefined) return false;
    after(delay / 1000, () => {
      if (Net.m_Ws?.readyState !== SOCKET_OPEN) Net.Reconnect();
    });
    return true;
  }

  /** The close event follows once the socket has closed, unless another one has opened by then. */
  static Disconnect(): void {
    Net.m_Ws?.close();
    Net.m_Ws = undefined;
    Net.awaited.clear();
  }

  static get isConnected(): boolean {
    return Net.m_Ws?.readyState === SOCKET_OPEN;
  }

  /** Whether something was sent since the server's last word. */
  static isUnheard = false;

  /** How many messages have come so far. */
  static heard = 0;

  /** Without an open connection the message is dropped. */
  static Send<Id extends MessageId>(id: Id, message: MessageOf<Id>): void {
    if (Net.m_Ws?.readyState !== SOCKET_OPEN) return;
    Net.isUnheard = true;
    const body = encode(message);
    const writer = new DataViewWriter(new ArrayBuffer(2 + body.length));
    writer.setUint16(id);
    for (const byte of body) writer.setUint8(byte);
    Net.m_Ws.send(writer.getBuffer());
  }

  /** Builds the message that belongs to the id, and sends it. */
  static request<Id extends MessageId>(id: Id, fields?: Partial<MessageOf<Id>>): void {
    Net.Send(id, new (classOf(id))(fields));
  }

  /**
   * Asks for what a screen shows: now, after each reconnection and at midnight, until `target` ends.
   * Never for what pays or claims.
   */
  static keepUpToDate<Target>(ask: (this: Target) => void, target: Target): void {
    const { LocalMsg_Reconnect, LocalMsg_NewDay } = LOCAL_MESSAGE;
    for (const event of [LocalMsg_Reconnect, LocalMsg_NewDay])
      Net.listenLoaclMessage(event, () => ask.call(target), target);
    ask.call(target);
  }

  /** By the id of the awaited answer: when it is given up. */
  private static readonly awaited = new Map<number, number>();

  /**
   * The same for a button that pays or claims: while the answer is under way, a second press does
   * nothing. A lost connection frees the button, as does a server that stays silent.
   */
  static requestOnce<Id extends MessageId>(
    id: Id,
    fields?: Partial<MessageOf<Id>>,
    answer: number = id + 1,
  ): void {
    if (Net.m_Ws?.readyState !== SOCKET_OPEN || Net.isAwaited(answer)) return;
    Net.awaited.set(answer, now() + LONGEST_ANSWER);
    Net.request(id, fields);
  }

  /** Whether the answer to a `requestOnce` is under way. */
  static isAwaited(answer: number): boolean {
    return now() < (Net.awaited.get(answer) ?? 0);
  }

  /** Whether any of them is. */
  static get awaitsAnswer(): boolean {
    return [...Net.awaited.keys()].some((answer) => Net.isAwaited(answer));
  }

  /** Is called with the id of every message, after its listeners. */
  static set RecvCallback(callback: (id: number) => void) {
    Net.m_RecvCallback = callback;
  }

  /** A socket that was let go still reports. */
  private static readonly socketListener: SocketListener = {
    opened() {
      console.log("onOpen~~~~~", Net.m_Ws?.readyState);
      if (Net.m_Ws?.readyState !== SOCKET_OPEN) return;
      events.emit(extraEvent(EXTRA_MSG.EXTRA_MSG_CONNCET), EXTRA_MSG.EXTRA_MSG_CONNCET);
    },

    received(message) {
      Net.isUnheard = false;
      Net.heard++;
      const reader = new DataViewReader(message);
      if (reader.getLen() < 2) {
        console.log("msg len Error!!!");
        Net.Disconnect();
        return;
      }
      const id = reader.getUint16();
      Net.awaited.delete(id);
      events.emit(protocolEvent(id), new Uint8Array(message, reader.getPos()), id);
      attempt(() => Net.m_RecvCallback?.(id), undefined, "hook for received messages");
    },

    failed() {
      console.log("onError~~~~~");
    },

    closed(reason) {
      console.log("onClose~~~~~", reason);
      // A newer one has taken its place: nobody is cut off.
      if (Net.m_Ws && Net.m_Ws.readyState <= SOCKET_OPEN) return;
      Net.awaited.clear();
      events.emit(extraEvent(EXTRA_MSG.EXTRA_MSG_CLOSE));
    },
  };

  /** For tests: as before the first connection. */
  static Purge(): void {
    Net.Disconnect();
    Net.m_Url = undefined;
    Net.m_RecvCallback = undefined;
  }

  // --- Listeners; `target` is the receiver of the calls and takes its listeners along when it ends ---

  /** What to do with a message of the server. */
  static listen<Id extends MessageId, Target>(
    id: Id,
    handler: Handler<Target, [message: MessageOf<Id>]>,
    target?: Target,
  ): void {
    const take = function (this: Target, body: Uint8Array): void {
      handler.call(this, classOf(id).decode(body));
    };
    Net.listenProtocol(id, take, target);
  }

  /** The raw form, whose handler decodes the body itself: `proto.Msg_LoginRsp.decode(body)`. */
  static listenProtocol<Target>(
    id: number,
    handler: Handler<Target, [body: Uint8Array, id: number]>,
    target?: Target,
  ): void {
    events.on(protocolEvent(id), guarded(handler, target), target);
  }

  static listenExtraMsg<Target>(
    kind: EXTRA_MSG,
    handler: Handler<Target, [kind?: EXTRA_MSG]>,
    target?: Target,
  ): void {
    events.on(extraEvent(kind), guarded(handler, target), target);
  }

  /**
   * The handler stays as it is, for `unlistenLoaclMessage` to find it. So, unlike messages of the
   * server, these events still reach a screen that is about to end.
   */
  static listenLoaclMessage<Id extends LOCAL_MESSAGE, Target>(
    id: Id,
    handler: Handler<Target, [payload: PayloadOf<Id>]>,
    target?: Target,
    once = false,
  ): void {
    if (once) events.once(localEvent(id), handler, target);
    else events.on(localEvent(id), handler, target);
  }

  static pushLoaclMessage<Id extends LOCAL_MESSAGE>(id: Id, ...payload: Payload<Id>): void {
    events.emit(localEvent(id), ...payload);
  }

  static unlistenTarget(target: unknown): void {
    events.offOwner(target);
  }

  /** Ends the listeners of all owners. */
  static unlistenProtocol(id: number): void {
    events.off(protocolEvent(id));
  }

  /** Ends one listener, or without a handler those of all owners. */
  static unlistenLoaclMessage<Id extends LOCAL_MESSAGE, Target>(
    id: Id,
    handler?: Handler<Target, [payload: PayloadOf<Id>]>,
    target?: Target,
  ): void {
    events.off(localEvent(id), handler, target);
  }
}

const protocolEvent = (id: number): string => `msg_${id}`;
const extraEvent = (kind: EXTRA_MSG): string => `extra_${kind}`;
const localEvent = (id: LOCAL_MESSAGE): string => `loacl_${id}`;

/** Once its target is about to end, a listener takes all others of that target with it. */
function guarded<Target, Args extends unknown[]>(handler: Handler<Target, Args>, target?: Target) {
  return (...args: Args): void => {
    if (target === undefined || isValid(target)) handler.apply(target as Target, args);
    else events.offOwner(target);
  };
}
