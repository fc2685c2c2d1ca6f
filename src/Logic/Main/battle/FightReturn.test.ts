/*
 * Opens the lobby as if a fight had just ended and follows what it has left: cups fly from that
 * fight's button to the count, and a victory leads to a request for a lucky supply. What is left
 * is passed in through Role, FightMsgManager and NewFightEndAfterGuide. The last two are reset
 * before each test, so that a watched fight or a victory doesn't carry over.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { onDraw } from "@/engine/frame";
import { Role } from "@/Logic/Common/account/Role";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { openLobby } from "@/testing/lobby";
import { run } from "@/testing/stage";
import { BattleLayer } from "../BattleLayer";

const { PvP, PvE } = proto.FightType;

beforeAll(prepareClient);
beforeEach(() => {
  connect();
  FightMsgManager.Clear();
  NewFightEndAfterGuide.fightResultWin = LastResult.None;
});

/** Opens the lobby after a fight that has left this behind. */
async function comeBack(left: Partial<Role>): Promise<BattleLayer> {
  const lobby = openLobby({ rankData: { historyMaxScore: 99999 } });
  // Goes between the call and the await, so that the gains are set after openLobby has begun and
  // before it is done.
  Object.assign(Role.Instance, left);
  await lobby;
  return BattleLayer.instance!;
}

test.each([
  ["ranked", PvP, "btnFight"],
  ["for two", PvE, "btnMode"],
])("cups of a fight %s fly from its button to the count", async (_, FightType, button) => {
  const page = await comeBack({ FightType, AddCup: 25 });
  const { cups } = page.season;
  await run(3.8);
  const flight = page.node.find(`${button}/sk_cup_light`);
  // The point 540 above the figure's origin is taken as the end of the flight. With the turn and
  // scale of the node applied, it has to lie on the cups.
  const end = flight!.toWorld(0, 540);
  expect([end.x, end.y]).toEqual([
    expect.closeTo(cups.toWorld().x, 3),
    expect.closeTo(cups.toWorld().y, 3),
  ]);
  // At 3.8 seconds the count is swollen while the cups are still noted on Role. One second later
  // the size is back to 1 and the cups are used up.
  expect([cups.scaleX > 1, Role.Instance.AddCup]).toEqual([true, 25]);
  await run(1);
  expect([cups.scaleX, Role.Instance.AddCup]).toEqual([1, 0]);
});

test("nothing flies before the page can be seen", async () => {
  let isDrawn = false;
  // Reports the page as not drawn. Five seconds may pass then without touching the 25 cups, and
  // they are used up only after drawing has begun.
  onDraw(() => isDrawn);
  await comeBack({ FightType: PvP, AddCup: 25 });
  await run(5);
  expect(Role.Instance.AddCup).toBe(25);
  isDrawn = true;
  await run(5);
  expect(Role.Instance.AddCup).toBe(0);
});

test("a fight that was only watched brings nothing", async () => {
  // Cups and a victory are both at hand, so it is the watched fight alone that has to hold back
  // the flight and the request.
  FightMsgManager.Instance.battleLiveFightType = proto.BattleLiveFightType.FigthLivePVP;
  NewFightEndAfterGuide.fightResultWin = LastResult.Won;
  const { season } = await comeBack({ FightType: PvP, AddCup: 25 });
  await run(3.8);
  expect(season.cups.scaleX).toBe(1);
  expect(unread()).not.toContain("LuckySupplyReq");
});

test("after a victory there may be a lucky supply, else the season pass is offered", async () => {
  NewFightEndAfterGuide.fightResultWin = LastResult.Won;
  await comeBack({});
  await run();
  sent(Ptl.LuckySupplyReq);
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_Check_AutoPop_EvilPassBuy);
  // With LeftTimes at 0 the local message for the season pass has to go out, and just once.
  receive(Ptl.LuckySupplyRsp, { LeftTimes: 0 });
  expect(events).toHaveLength(1);
});
