import { afterAll, beforeAll, expect, test } from "vitest";
import { Button, loadScene, type Node, runningScene, screen, storage } from "@/engine";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { LoginData } from "@/Logic/Login/LoginData";
import { changeName } from "@/Logic/PlayerInfo/changeName";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Waiting } from "@/Logic/Utils/Waiting";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { followGuide } from "@/testing/followGuide";
import { ServerInside } from "@/testing/ServerInside";
import { waitFor } from "@/testing/server";
import { run, tap, textOf, typeText } from "@/testing/stage";
import { FirstFight } from "../../../server/matches/FirstFight";
import type { Seat } from "../../../server/matches/Seat";
import { settings } from "../../../server/settings";
import { GetRookieFight } from "./waits";

/* The whole tutorial, from the account to the name, as newcomers play it. */

let server: ServerInside;
/** The last text of the tutorial. */
let text = 0;

beforeAll(async () => {
  settings.tutorial = true;
  server = new ServerInside();
  server.delay = 0.3;
  await prepareClient();
  storage.set("loginAgree", "true");
  Net.listenLoaclMessage(LOCAL_MESSAGE.DialogueStart, (id) => {
    text = id;
  });
});
afterAll(() => {
  settings.tutorial = false;
});

/** The player's own: nobody else may have it. */
let ownName = "";
let players = 0;

/** Seconds in which everybody is through. */
const PATIENCE = 900;

/** What is on buttons that lead on. */
const ONWARDS = /^(确 定|返回大厅)$/;

const player = () => server.world.players.find(LoginData.Instance.uid);

function isThrough(): boolean {
  const { name, guideBranch } = player()?.role ?? {};
  return name === ownName && guideBranch?.includes(401) === true;
}

const found = (name: string) => runningScene()?.find(name, true);
const isDisconnected = () => Reconnect._ins?.node.activeInTree === true;
const popupOnTop = () => runningScene()?.getAllBelow(PopLayer).at(-1)?.node;

/** Touches the screen there, whatever lies on top. */
function touch(node: Node): void {
  const { x, y, width, height } = node.worldBox();
  tap({ x: x + width / 2, y: y + height / 2 });
}

/** Does what the screen seems to ask for, like somebody who has never seen the game. */
async function act(account: string): Promise<void> {
  const enter = found("btnEnter");

  if (Waiting.getWaitingNode()) await waitFor(() => !Waiting.getWaitingNode());
  else if (isDisconnected()) {
    const reconnect = found("btnReconnect");
    if (reconnect) touch(reconnect);
  } else if (enter) touch(enter);
  else if (found("ebAccount")) {
    typeText("ebAccount", account);
    typeText("ebPassword", "secret");
    tap("btnOk");
  } else if (!(await followGuide())) answer();
}

function answer(): void {
  const popup = popupOnTop();
  const naming = popup?.get(changeName);
  const onwards = popup?.getAllBelow(Button).find(({ node }) => {
    return node.activeInTree && ONWARDS.test(textOf(node));
  });
  if (naming) {
    typeText(naming.r_name.node, ownName);
    touch(naming.btn_free.node);
  } else if (onwards) touch(onwards.node);
  else if (popup) tap({ x: screen.width / 2, y: screen.height / 2 });
  // It shines when there is mana enough.
  else if (FightInstance?.btnBuildSpinenode.activeInTree) touch(FightInstance.btnBuild.node);
}

// --- What can happen on the way ---

/** The fights that were lost, by how far the player had come. */
const defeats = new Map<number, Seat>();

/** Once in each fight come enemies whom nobody can stop. */
function lose(): void {
  const newcomer = player();
  if (!newcomer || defeats.has(newcomer.role.guideTrunk)) return;
  const seat = server.world.matches.of(newcomer);
  if (!seat || seat.end || seat.fight.waves.number === 0) return;
  const { match } = seat;
  if (!(match instanceof FirstFight)) return;
  const giant = new proto.Msg_FightGuideAddEnemyReq({ isPlayer: true, enemyID: 8, enemyHP: 1e9 });
  for (let i = 0; i < 3; i++) match.addEnemy(giant);
  defeats.set(newcomer.role.guideTrunk, seat);
}

async function disconnect(): Promise<void> {
  server.cut();
  await run(0.1);
}

async function startAnew(): Promise<void> {
  await disconnect();
  if (isDisconnected()) tap("btnCancel");
}

/** For longer than a fight makes up for. */
const hang = () => pass(1.5);

test.each([
  ["does all right", () => {}],
  ["has a device that hangs at each stage", hang],
  ["loses each fight once", lose],
  ["loses the connection at each stage", disconnect],
  ["starts the client anew at each stage", startAnew],
])(
  "who %s gets a name of their own",
  async (account, mishap) => {
    defeats.clear();
    ownName = `小明${++players}`;
    text = 0;
    LoginData.Instance.uid = "";
    await loadScene("LoginScene");
    const stages = new Set<string>();
    for (let time = 0; time < PATIENCE; time += 0.5) {
      const place = [runningScene()?.name, GetRookieFight()?.guideID, popupOnTop()?.name, text];
      await act(account);
      // Impatient ones touch everything twice.
      if (time % 1 === 0) await act(account);
      await run(0.5);
      if (isThrough()) break;
      const stage = place.join(" ");
      if (stages.has(stage)) continue;
      stages.add(stage);
      await mishap();
    }
    expect(isThrough(), `stuck after ${[...stages].at(-1)}`).toBe(true);
    const { guideTrunk, guideBranch } = player()!.role;
    expect([guideTrunk, guideBranch.toSorted()]).toEqual([301, [10003, 401]]);
    const results = [...defeats.values()].map(({ end }) => end?.isWin);
    expect(results).toEqual(mishap === lose ? [false, false, false] : []);
  },
  120_000,
);
