import { Prefab } from "@/engine";
import { useSockets } from "@/engine/host/socket";
import { addSource } from "@/engine/resource/resources";
import type { MessageId, MessageOf } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { LoadTable } from "@/Table/table";
import { buildFrame } from "../../server/frame";
import * as client from "../start";
import { eachFile, runner } from "./eachFile";
import { FakeSocket } from "./FakeSocket";
import { Mailbox } from "./Mailbox";
import "./nodeHost";
import "./stage";

/*
 * Plays the server for the client. Nothing travels by itself: a test hands the client each message,
 * and reads what it sent. `stage.ts` has the rest: moving time on, finding nodes, tapping them.
 */

/** Gets everything ready that features count on: resources, the toolkit's hooks and the tables. */
export async function prepareClient(): Promise<void> {
  await client.prepareClient();
  await LoadTable();
}

/** Puts a pop-up of the test's own where the client will look for one. */
export function addPrefab(path: string, prefab: Prefab): void {
  addSource(Prefab, {
    find: (wanted) => (wanted === path ? () => Promise.resolve(prefab) : null),
    list: () => [],
  });
}

let socket: FakeSocket | null = null;

const outbox = new Mailbox();

function offerSockets(): void {
  useSockets((url) => {
    socket = new FakeSocket(url, (frame) => outbox.put(frame));
    return socket;
  });
}

eachFile(() => {
  Net.Purge();
  socket = null;
  offerSockets();
});

runner.afterTest.push(() => outbox.clear());

function openSocket(): FakeSocket {
  if (!socket || !isConnected()) throw new Error("The client is not connected");
  return socket;
}

export const isConnected = (): boolean => socket?.readyState === 1;

/** Lets the client in. One that hasn't called by itself is made to. */
export function connect(): void {
  if (socket?.readyState !== 0) {
    // Samples have a server of their own.
    offerSockets();
    Net.Connect("ws://server");
  }
  socket?.open();
}

/** The server ends the connection, or it breaks. */
export function disconnect(): void {
  openSocket().end();
}

/** Hands the client a message of the server. Fields that are left out keep their defaults. */
export function receive<Id extends MessageId>(id: Id, fields?: Partial<MessageOf<Id>>): void {
  openSocket().receive(buildFrame(id, fields));
}

/** The same for one that is built already. */
export function receiveFrame(frame: Uint8Array<ArrayBuffer>): void {
  openSocket().receive(frame);
}

/** What the client sent under an id; each call takes the next. */
export function sent<Id extends MessageId>(id: Id): MessageOf<Id> {
  return outbox.take(id);
}

/** The names of what the client sent besides. */
export function unread(): string[] {
  return outbox.names;
}
