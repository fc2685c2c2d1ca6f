import {
  addNode,
  call,
  delay,
  moveBy,
  moveTo,
  type Node,
  random,
  runAction,
  runningScene,
  scaleTo,
  sequence,
  type Vec2,
} from "@/engine";
import { lobby } from "@/Logic/Main/lobby";
import type { roleInfo } from "@/Logic/Main/roleInfo";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { openedPopup } from "./popups";
import { CreateSpine } from "./resources";

/*
 * What the player has won flies from where it was won to where the lobby shows it.
 * Outside the lobby nothing flies.
 */

const GOLD = 20026;
const DIAMOND = 20027;
const ROLE_EXP = 20028;
const TASK_SCORE = 20030;
const EMOTE_MARKER = 20061;

/** The figures first burst open on the spot. */
const BEFORE_LEAVING = 0.66;
const FLIGHT = 0.33;
/** When the figures arrive, since they began. */
const ARRIVAL = 1;

async function topBar(): Promise<roleInfo | null> {
  const { roleInfo } = await import("@/Logic/Main/roleInfo");
  return lobby()?.getRoleInfo().get(roleInfo) ?? null;
}

/** From the anchor point of a node; things without a place in the top bar don't fly. */
export async function flyResources(from: Node | null | undefined, itemId: number): Promise<void> {
  if (!from?.valid) return;
  const start = from.toWorld();
  if (itemId === proto.ConstItemID.CTI_Gold) return flyGold(start);
  if (itemId === proto.ConstItemID.CTI_RoleExp) return flyRoleExp(start);
  if (itemId === proto.ConstItemID.CTI_Diamond) return flyDemond(start);
}

/** `start`, here and below, is a world position. */
export async function flyGold(start: Vec2): Promise<void> {
  const bar = await topBar();
  if (!bar) return;
  await fly("flyGold", GOLD, start, bar.getGoldWorldPos());
  bar.scheduleOnce(() => bar.scaleGoldNode(), ARRIVAL);
}

export async function flyDemond(start: Vec2): Promise<void> {
  const bar = await topBar();
  if (!bar) return;
  await fly("flyDemond", DIAMOND, start, bar.getDemondWorldPos());
  bar.scheduleOnce(() => bar.scaleDemondNode(), ARRIVAL);
}

export async function flyRoleExp(start: Vec2): Promise<void> {
  const bar = await topBar();
  if (bar) await fly("flyexp", ROLE_EXP, start, bar.getRoleExpWorldPos());
}

/** To the goal box, if the player still looks at the daily tasks. */
export async function flyScore(start: Vec2): Promise<void> {
  const target = openedPopup("prefab/TaskDetailLayer")?.getScoreFlyPos();
  if (target) await fly("flyScore", TASK_SCORE, start, target);
}

/** To the season pass, each flight in its own time and from a place of its own. */
export async function flySoul(start: Vec2, count: number): Promise<void> {
  const page = lobby()?.getBattleNode();
  const pass = page?.find("bossBoss");
  if (!page || !pass) return;
  const target = pass.toWorld();
  for (let i = 0; i < count; i++) {
    const from = { x: start.x + 100 * random(), y: start.y + 100 * random() };
    const leave = call(() => fly("flyGold", GOLD, from, target));
    runAction(page, sequence(delay(random()), leave));
  }
}

/** Completes when the figure has begun to play. */
async function fly(name: string, spineId: number, start: Vec2, target: Vec2): Promise<void> {
  const flight = startFlight(name, start);
  if (!flight) return;
  await playOnce(flight, spineId);
  runAction(flight, sequence(delay(BEFORE_LEAVING), moveTo(FLIGHT, target)));
}

function startFlight(name: string, start: Vec2): Node | null {
  const scene = runningScene();
  return scene && addNode(scene, { name, ...start });
}

/** Plays a figure on the flight, which ends with it. */
async function playOnce(flight: Node, spineId: number): Promise<Node> {
  const figure = await CreateSpine(spineId);
  flight.addChild(figure.node);
  figure.whenCompleted = () => flight.destroy();
  figure.play("idle");
  return figure.node;
}

/** To the tab with the decks, where emotes are kept. */
export async function flyEmotion(start: Vec2, emoteId: number): Promise<void> {
  const tabOfDecks = lobby()?.getBottomNodeOfDeck();
  const flight = tabOfDecks && startFlight("flyEmotion", start);
  if (!flight) return;
  const { x, y } = tabOfDecks.toWorld();

  const row = tab.Data.EmojiTableByID.getValue(emoteId);
  const emote = row && (await CreateSpine(row.SpineID));
  if (emote) {
    flight.addChild(emote.node);
    emote.node.setScale(1);
    emote.play("idle", true);
  }
  const marker = await playOnce(flight, EMOTE_MARKER);
  marker.opacity = 0;

  const leave = sequence(delay(BEFORE_LEAVING), moveBy(0.4, { x: 10, y: -10 }));
  runAction(flight, sequence(leave, moveTo(FLIGHT, { x, y: y + 30 })));
  if (emote) runAction(emote.node, sequence(delay(leave.duration), scaleTo(FLIGHT, 0.15)));
  const show = call(() => {
    marker.opacity = 255;
  });
  runAction(marker, sequence(delay(leave.duration + FLIGHT), show));
}

/** Takes running flights off the screen; experience goes on. */
export function hideFlyResources(): void {
  for (const name of ["flyScore", "flyDemond", "flyGold", "flyEmotion"]) {
    const flight = runningScene()?.child(name);
    if (flight) flight.active = false;
  }
}
