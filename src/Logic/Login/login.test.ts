/*
 * Runs the client against a server started by the test, from the login form to the lobby and back
 * out again. All tests share one client and one data folder, and use account names of their own to
 * stay apart. The restart test puts a new server into `server`, so whatever follows it runs
 * against that one.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";
import { WebSocket } from "ws";
import { runningScene, storage } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import * as client from "@/start";
import { startServer, waitFor } from "@/testing/server";
import { run, tap, textOf } from "@/testing/stage";
import { fillForm, shows, walkIn } from "@/testing/wayIn";
import { processValues } from "@/Update/processValues";
import { buildFrame } from "../../../server/frame";
import type { GameServer } from "../../../server/GameServer";
import { settings } from "../../../server/settings";
import { LoginData } from "./LoginData";

/* The whole way in, against the real server over a real socket. */

const dataFolder = mkdtempSync(join(tmpdir(), "players-"));
/**
 * Not a constant, since the restart test replaces it.
 */
let server: GameServer;

beforeAll(async () => {
  server = await startServer({ dataFolder });
  await client.prepareClient();
});
afterAll(() => rmSync(dataFolder, { recursive: true }));

// Both values outlive a test: one test stores "false" for the agreement, and being kicked off sets
// the flag. Without this, the next test would start with what the last one left.
beforeEach(() => {
  storage.set("loginAgree", "true");
  processValues.kick_off = false;
});

test("a new account gets a role and reaches the lobby; it is the same player the next time", async () => {
  await walkIn("first");
  const { id, name } = Role.Instance.RoleData;
  // Logs in with the same account once more. The id and name were taken out before, so they are
  // compared with what this second login brings.
  await walkIn("first");
  expect(Role.Instance.RoleData).toMatchObject({ id, name });
});

test("a wrong password lets nobody in, and the form stays", async () => {
  await walkIn("guarded");
  await fillForm("guarded", "wrong");
  await waitFor(shows("BlackTips"));
  // `shows` gives a condition for `waitFor` to poll; calling it at once, as here, reads the
  // present state.
  expect(shows("nodeLogin")()).toBeTruthy();
  expect(shows("panel")()).toBeNull();
});

test("whoever has the account deleted is back at the form", async () => {
  await fillForm("leaving");
  await waitFor(shows("panel"));
  tap("btnDelete");
  await waitFor(shows("btnOk"));
  tap("btnOk");
  await run(0.2);
  expect([shows("nodeLogin")(), shows("panel")()]).toEqual([expect.anything(), null]);
});

test("during maintenance the notice board says why nobody gets in", async () => {
  // The server runs in this process, so the switch works without a restart. It has to be turned
  // back, or the later tests would find the server under maintenance as well.
  settings.maintenance = true;
  await fillForm("early");
  await waitFor(() => textOf(runningScene()!).includes("服务器维护中"));
  settings.maintenance = false;
  expect(shows("panel")()).toBeNull();
});

test("nobody enters without having agreed", async () => {
  storage.set("loginAgree", "false");
  await fillForm("hasty");
  await waitFor(shows("panel"));
  tap("btnEnter");
  await run(0.2);
  expect(textOf("BlackTips")).toContain("同意");
  expect(shows("panel")()).toBeTruthy();

  // Who opens a document hasn't agreed to it yet.
  tap("agree1");
  // Waits for the document itself, so that the stored agreement is read after the tap has had its
  // effect.
  await waitFor(() => GetPopLayer("prefab/PrivateProtocolUsers"));
  expect(storage.get("loginAgree")).toBe("false");
});

test("a server that goes away brings up the dialog; once it is back, the player goes on", async () => {
  await walkIn("patient");
  const { name } = Role.Instance.RoleData;
  // The new server needs the old port, because the client goes back to the address it knows, and
  // the old data folder, because the role is kept there. The port is read before the server
  // closes.
  const { port } = new URL(server.url);
  await server.close();
  await waitFor(shows("nodeConfirm"));
  server = await startServer({ dataFolder, port: Number(port) });
  tap("btnReconnect");
  await waitFor(() => !shows("Reconnect")());
  expect(Role.Instance.Name).toBe(name);
  expect(runningScene()?.name).toBe("MainScene");
});

test("a second login throws the first client out, for good", async () => {
  await walkIn("twice");
  const { uid, token, gatewayUrl } = LoginData.Instance;
  // A bare socket plays the other device. It sends the same uid and token as the client, which
  // makes it a second login of the same player.
  const other = new WebSocket(gatewayUrl);
  other.on("open", () => other.send(buildFrame(Ptl.LoginReq, { uid, token })));
  await waitFor(shows("nodeConfirm"));
  await run();
  expect(textOf("Reconnect/tips")).toContain("其他设备");
  // After a kick this button leads nowhere, and the dialog has to stay; only cancelling leads back
  // to the form.
  tap("btnReconnect");
  await run(0.2);
  expect(shows("nodeConfirm")()).toBeTruthy();
  tap("btnCancel");
  await waitFor(shows("nodeLogin"));
  other.close();
});

test("a connection that is lost on the way in gives the form back", async () => {
  await fillForm("unlucky");
  await waitFor(shows("panel"));
  // A silent server leaves the client waiting after the tap. The line is ended after 0.2 seconds,
  // long before the 15 seconds after which `expectAnswer` would end it by itself.
  server.silent = true;
  tap("btnEnter");
  await run(0.2);
  Net.Disconnect();
  await waitFor(shows("nodeLogin"));
  server.silent = false;
});
