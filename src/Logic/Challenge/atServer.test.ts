/*
 * Plays challenges with the whole client against a server inside the test, from taps in the lobby
 * to the player's entry on the server. The tests share one server and one account, so their order
 * counts: the first needs a player who hasn't opened the challenge tab yet.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { loadScene, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { MainScene } from "@/Logic/Main/MainScene";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { Duel } from "@/testing/Duel";
import { closeNews } from "@/testing/news";
import { ServerInside } from "@/testing/ServerInside";
import { carry, run, tap, textOf } from "@/testing/stage";
import { entryOf } from "../../../server/players/challenges";
import type { Player } from "../../../server/players/Player";
import { ChallengeMain } from "./ChallengeMain";

const HERO = 14010;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("challenger");
  // The server's player and the client's data get the same values, so that both sides agree on
  // what is open.
  for (const role of [player.role, Role.Instance.RoleData]) {
    role.level = 15;
    Object.assign(role.rankData, { score: 3000, historyMaxScore: 3000 });
  }
  player.add({ [HERO]: 1, 20002: 1 });
  await run();
});

async function press(button: Node | string): Promise<void> {
  tap(button);
  await run(1);
}

/**
 * Looked up on each call, because the tests load the main scene more than once and a stored page
 * would belong to the old one.
 */
const page = () => MainScene.Instance!.node.getBelow(ChallengeMain)!;

async function fight(isWon: boolean): Promise<void> {
  // The tap is handed over for the duel to begin with; the outcome is then forced on the match
  // instead of played out.
  const duel = await Duel.begin(server, player, 3, () => tap("btnToFight"));
  if (isWon) duel.match.win();
  else duel.match.giveUp();
  await run(5);
  await press("btn_exit_uplv");
  await press("btn_yes");
  await closeNews();
}

test("who has looked isn't called again, by a lost connection or a new start", async () => {
  const isCalled = () =>
    ReddotManager.getInstance().GetRedDotVisible(RedDotType.ChanllgeActive_Refresh_Red);
  await loadScene("MainScene");
  await closeNews();
  expect(isCalled()).toBe(true);
  await press("toggleChalleng");
  server.cut();
  await run(0.5);
  await press("btnReconnect");
  expect(isCalled()).toBe(false);
  // Drops the client's role data as a new start would, so the mark can stay off only through
  // something that outlives it.
  Role.Purge();
  await server.logIn("challenger");
  await loadScene("MainScene");
  await closeNews();
  expect(isCalled()).toBe(false);
});

test("from the hub through the deck into fights, up to the rewards and three defeats", async () => {
  // Checked at the very end, so an error logged anywhere on the way fails the test.
  const errors = vi.spyOn(console, "error");
  await loadScene("MainScene");
  await closeNews();
  await press("toggleChalleng");
  await press(page().listnode.runningNode.node);
  await press("btnEnter");

  // A lost connection leads nobody out of it.
  server.cut();
  await run(0.5);
  await press("btnReconnect");
  await press("btnTeam");
  const { team, lists } = page().decknode;
  const hero = Role.Instance.RoleItemAtrr.getItemByStaticID(HERO)!;
  const card = lists.node.getAllBelow(SmallPortrait).find((it) => it.getUUID() === hero.id)!;
  await carry(card.node, team.node_card[2]!.node);
  await run(1);
  // Index 2 is the place the card was dropped on; the server's entry and the client's record must
  // both have it.
  expect(entryOf(player).cards[2]).toBe(HERO);
  expect(ChallengeMain.record?.cards[2]?.staticId).toBe(HERO);
  await press("closeBtn");

  await fight(true);
  expect(page().tofightnode.getawardMaskNode.activeInTree).toBe(true);
  // Read before the claim, as the reward is checked as a difference of 200.
  const { gold } = player.role;
  await press("btnClaim");
  expect(player.role.gold).toBe(gold + 200);
  openedPopup("prefab/GetOneItem")?.hide();
  await run(1);

  for (let i = 0; i < 3; i++) await fight(false);
  expect(textOf(page().tofightnode.buytimesnode)).toContain("继续挑战");
  player.add({ 1: 2000 });
  await press("btnGold");
  expect(page().tofightnode.tofightBtnnode.activeInTree).toBe(true);
  expect(errors).not.toHaveBeenCalled();
}, 60_000);
