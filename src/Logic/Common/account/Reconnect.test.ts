/*
 * Takes the client through broken connections, button taps and server answers, then checks the
 * scene, the role and what is on the screen. The setup leaves each test in the lobby with its
 * login already answered. From there a test cuts the line itself or calls reconnect, which stops
 * at the login request so that the test can choose the answer. The runs between the steps give the
 * client time to react.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { events, runningScene, storage } from "@/engine";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { PreventIndulgeNode } from "@/Logic/Login/PreventIndulgeNode";
import { GetPopLayer, LoadScene } from "@/Logic/Utils/GameUtils";
import { encode, Ptl, proto } from "@/Protocol/client_protocol";
import { connect, disconnect, prepareClient, receive, sent, unread } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { expectError, run, tap, textOf } from "@/testing/stage";
import { Reconnect } from "./Reconnect";
import { Role } from "./Role";

/* The dialog for lost connections over the lobby, with the test in the server's place. */

beforeAll(prepareClient);
beforeEach(async () => {
  storage.set("loginAgree", "true");
  await openLobby();
  // The dialog has to exist before connect, as its onConnected is what sends LoginReq outside the
  // login scene.
  await Reconnect.create();
  connect();
  sent(Ptl.LoginReq);
  receive(Ptl.LoginRsp);
  await run(0.1);
});

const sceneName = () => runningScene()?.name;

/** As far as the login request. */
async function reconnect(): Promise<void> {
  disconnect();
  await run(0.1);
  tap("btnReconnect");
  await run(0.1);
  connect();
  sent(Ptl.LoginReq);
}

test("who comes back sees what they own by now", async () => {
  await reconnect();
  // The record renews the role and pushes the gold, diamond and level events; the answer after it
  // hides the dialog.
  receive(Ptl.SyncRole, { data: logIn({ gold: 4321, diamond: 765, level: 9 }) });
  receive(Ptl.LoginRsp);
  await run(0.1);
  const shown = textOf("roleinfo").split("\n");
  expect(shown).toEqual(expect.arrayContaining(["4321", "765", "9"]));
});

test("a broken record leaves the player as they were", async () => {
  const { ID } = Role.Instance;
  const whole = encode(new proto.Msg_SyncRole({ data: logIn() }));
  expectError(/RangeError/);
  // One byte short, the record can't be decoded, so the role isn't renewed.
  events.emit(`msg_${Ptl.SyncRole}`, whole.slice(0, -1));
  expect(Role.Instance.ID).toBe(ID);
});

test("a login that nobody asked for leads nowhere", async () => {
  // The setup used up the answer to its login request, so takeAnswer turns this one down. With
  // isFighting set, accepting it would lead back to a fight.
  receive(Ptl.LoginRsp, { isFighting: true });
  await run(0.5);
  expect(unread()).not.toContain("ReconnetFightReq");
  expect(sceneName()).toBe("MainScene");
});

test.each([
  [
    "a player who gives up",
    async () => {
      disconnect();
      await run(0.1);
      LoadScene("LoadingScene");
      tap("btnCancel");
    },
  ],
  [
    "a player whose time is over",
    () => {
      // onClosed reads this flag, so it must be set before the line breaks.
      PreventIndulgeNode.bPreventIndulge = true;
      LoadScene("LoadingScene");
      disconnect();
    },
  ],
])("%s gets to the login, even while another scene loads", async (_who, leave) => {
  await leave();
  await run(1);
  // Reset before the check, so that a failure can't leave the flag set for later tests.
  PreventIndulgeNode.bPreventIndulge = false;
  expect(sceneName()).toBe("LoginScene");
});

test("heroes that are still to be presented don't cover the form", async () => {
  GetNewCard.showVec([11010, 11020, 13040]);
  await run(0.3);
  // Without this check, the null at the end would also hold if the layer had never opened.
  expect(GetPopLayer("prefab/GetNewCard")).not.toBeNull();
  disconnect();
  await run(0.1);
  tap("btnCancel");
  await run(1);
  expect(sceneName()).toBe("LoginScene");
  expect(GetPopLayer("prefab/GetNewCard")).toBeNull();
});
