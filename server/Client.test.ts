/*
 * Feeds frames straight into one Client and reads its answers from a Mailbox, with no real socket
 * between them. Before each test a World is made over a new temporary folder and the shared inbox
 * is emptied, so nothing carries over from the test before. Client.receive does its work before it
 * returns, so a test can look at the result right after send.
 */
import { mkdirSync, mkdtempSync, readdirSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type MessageId, type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { Mailbox } from "@/testing/Mailbox";
import { answer } from "./answer";
import { Client } from "./Client";
import { buildFrame } from "./frame";
import { sendMail } from "./players/mails";
import { newPlayer } from "./players/newPlayer";
import { itemReward } from "./players/rewards";
import { World } from "./World";

let dataFolder: string;
let world: World;
let client: Client;
const inbox = new Mailbox();

beforeEach(() => {
  dataFolder = mkdtempSync(join(tmpdir(), "client-"));
  world = new World(dataFolder);
  client = new Client({ send: (frame: Uint8Array) => inbox.put(frame), close: () => {} }, world);
  inbox.clear();
});
afterEach(() => rmSync(dataFolder, { recursive: true }));

function send<Id extends MessageId>(id: Id, fields: Partial<MessageOf<Id>>): void {
  client.receive(Buffer.from(buildFrame(id, fields)));
}

const logIn = () => send(Ptl.LoginReq, { uid: "u1", token: world.accounts.tokenOf("u1") });

test("while a player's file can't be read, the login is refused, and no new player made", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  // A folder stands where the file should be: the path exists but can't be read as a file, which
  // must not pass for a player who is new.
  mkdirSync(join(dataFolder, "players", "u1.json"), { recursive: true });
  logIn();
  expect(inbox.take(Ptl.LoginRsp).result).toBe(proto.Msg_LoginRsp.ErrorCode.Failed);
  send(Ptl.CreatRoleReq, { name: "u1" });
  expect(client.player).toBeNull();
  expect(readdirSync(join(dataFolder, "players"))).toEqual(["u1.json"]);
  error.mockRestore();
});

// No feature keeps all that it is sent. This would be one.
answer(Ptl.SyncRole, (_message, { role }) => {
  role.tiktokToken += "x".repeat(300_000);
});

test("nobody can have more and more kept, but all else goes on, and so does who was filled by others", () => {
  const player = newPlayer("u1", "u1");
  world.players.add(player);
  logIn();
  const length = () => player.role.tiktokToken.length;
  const removeMails = () => {
    send(Ptl.AutoReceiveMailRewardReq, {});
    send(Ptl.RemoveReadMailReq, {});
    return inbox.take(Ptl.RemoveReadMailRsp).mailIDList.length;
  };
  // Ten would add 3,000,000. Four are answered, 4 × 300,000, and the other six are refused before
  // their handler runs.
  for (let i = 0; i < 10; i++) send(Ptl.SyncRole, {});
  expect(length()).toBe(1_200_000);
  // The refusal is for one kind of message: mails can still be removed.
  expect(removeMails()).toBeGreaterThan(0);
  player.role.tiktokToken = "";
  const content = "x".repeat(2_000_000);
  // These 2,000,000 come from sendMail and not from a message of the client's, so SyncRole is
  // answered again below.
  sendMail(player, { title: "t", content, rewards: [itemReward(1, 1)] });
  expect(removeMails()).toBe(1);
  send(Ptl.SyncRole, {});
  expect(length()).toBe(300_000);
});
