import { mkdirSync, mkdtempSync, readdirSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type MessageId, type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { Mailbox } from "@/testing/Mailbox";
import { Client } from "./Client";
import { buildFrame } from "./frame";
import { newPlayer } from "./players/newPlayer";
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
  mkdirSync(join(dataFolder, "players", "u1.json"), { recursive: true });
  logIn();
  expect(inbox.take(Ptl.LoginRsp).result).toBe(proto.Msg_LoginRsp.ErrorCode.Failed);
  send(Ptl.CreatRoleReq, { name: "u1" });
  expect(client.player).toBeNull();
  expect(readdirSync(join(dataFolder, "players"))).toEqual(["u1.json"]);
  error.mockRestore();
});

test("nobody can have more and more kept", () => {
  const player = newPlayer("u1", "u1");
  world.players.add(player);
  logIn();
  const chooseDeck = () => {
    send(Ptl.ChangeTeamIndexReq, { deckIndex: 1 });
    return inbox.take(Ptl.ChangeTeamIndexRsp).result;
  };
  const { Succeed } = proto.Msg_ChangeTeamIndexRsp.ErrorCode;
  expect(chooseDeck()).toBe(Succeed);
  player.role.tiktokToken = "x".repeat(2_000_000);
  chooseDeck();
  expect(chooseDeck()).not.toBe(Succeed);
});
