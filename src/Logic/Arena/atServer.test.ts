/*
 * Plays the arena in the real scene against a server that runs inside the test: first from
 * choosing a defence through a won fight, then through the shop and into the next day. Both tests
 * share the server, the player and the clock that are set up once before them. `player` is the
 * server's side of the account and `Role.Instance` the client's, so a step taken on the screen can
 * be checked on either side.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { loadScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { leaveFight } from "@/testing/leaveFight";
import { closeNews } from "@/testing/news";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { now, startOf, today } from "../../../server/time";
import { ArenaContestShopItem } from "./ArenaContestShopItem";

const { CTI_ArenaCoin } = proto.ConstItemID;
const DAY = 86_400;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("gladiator");
  // The score is written straight into both roles, the server's and the client's, so that the two
  // agree without a message between them.
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score: 3000, historyMaxScore: 3000 });
  // Noon, so that no day ends by chance.
  pass(startOf(today() + 1) + DAY / 2 - now());
  server.world.tick();
});

/**
 * The run after the tap gives the request, its answer and the popup that follows the time to come
 * through before the next line looks.
 */
async function press(button: string): Promise<void> {
  tap(button);
  await run(1);
}

/**
 * Looked up anew at each call, since the fight leaves the scene and the arena found afterwards is
 * opened again.
 */
const arena = () => openedPopup("prefab/ArenaContestViewNode")!;
const isMarked = (type: RedDotType) => ReddotManager.getInstance().GetRedDotVisible(type);

test("from the defence through a fight back into the arena", async () => {
  // Set before the scene loads, so that an error logged at any step makes the last line fail.
  const errors = vi.spyOn(console, "error");
  await loadScene("MainScene");
  await closeNews();
  expect(isMarked(RedDotType.ArenaContest_CntRed)).toBe(true);
  lobby()?.showNodeLayer(NodeLayerName.ChallengLayer);
  await run(1);
  await press("btnArena");
  // Kept before the fight, because the popup about the rise must name this old place beside the
  // new one.
  const place = Number(arena().lbrank.text);

  // There is no defence yet, so this press only brings the tip and the popup in which one is
  // chosen. The same button gets through further down.
  await press("btnAttack");
  expect(textOf("BlackTips")).toContain("请先选择防守阵容");
  await press("btnUse");
  // Five heroes; the lord is held apart in `defendLordData`.
  expect(player.role.defendDeckData).toHaveLength(5);
  openedPopup("prefab/ArenaContestSetDefencePop")!.hide();
  await run(1);

  await press("btnAttack");
  tap("btnGoOn");
  await run(10);
  server.world.matches.of(player)!.win();
  await leaveFight();
  await run(5);
  const risen = openedPopup("prefab/ArenaContestUpTipNode")!;
  expect(Number(risen.lblast.text)).toBe(place);
  expect(risen.lbnow.text).toBe(arena().lbrank.text);
  // One of the day's five fights is spent.
  expect(arena().lbCnt.text).toBe("4");
  expect(errors).not.toHaveBeenCalled();
});

test("the shop takes arena coins once each good is confirmed, and closes with the day", async () => {
  emptyScene();
  player.add({ [CTI_ArenaCoin]: 100 });
  await openPopup("prefab/ArenaContestViewNode");
  await run(1);
  arena().obBtnShop();
  await run(1);
  // The free good is expected first and the pet second; the cheap one is found by its price of 10.
  const goods = openedPopup("prefab/ArenaContestShopNode")!.node.getAllBelow(ArenaContestShopItem);
  const [free, pet, ...others] = goods;
  const cheap = others.find(({ lbprice }) => lbprice.text === "10")!;
  expect(isMarked(RedDotType.ArenaShop_FreeRed)).toBe(true);
  tap(pet!.item.ItemsIcon.node);
  await run(1);
  openedPopup("prefab/PetDetailViewNode")!.onBtnBuy();
  await run(1);
  expect(textOf("BlackTips")).toContain("擂台币不足");

  // The free good needs no confirmation. Once it is used up, `setGoods` finds nothing free and the
  // red dot goes.
  free!.onClickBuy();
  await run(1);
  expect([free!.yilingqu.active, isMarked(RedDotType.ArenaShop_FreeRed)]).toEqual([true, false]);
  // Counted after the free good, so that the difference below is the price of the cheap one alone.
  const coins = player.item(CTI_ArenaCoin)!.count;
  cheap.onClickBuy();
  await run(1);
  openedPopup("prefab/ArenaContestShop_BuyConfirm")!.onClickSure();
  await run(1);
  expect(player.item(CTI_ArenaCoin)!.count).toBe(coins - 10);
  expect(cheap.avdrefrelefttimes.text).toBe("购买次数2/3");

  // Nothing runs between the change of day and the click, so the client still offers yesterday's
  // goods and must be told that they are out of date.
  pass(DAY);
  cheap.onClickBuy();
  await run(1);
  expect(textOf("BlackTips")).toContain("商店已刷新，请重新开启");
  await run(1);
  expect([arena().lbCnt.text, isMarked(RedDotType.ArenaShop_FreeRed)]).toEqual(["5", true]);
});
