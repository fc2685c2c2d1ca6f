/*
 * Plays the client against a server inside the test and checks what remains on the screen when
 * answers are lost, come late or are never sent. Each test logs in a player of its own, changes
 * the world either through the client's windows or directly on the server, and lets time pass with
 * run. The expectations compare the server's world with what the client shows.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { newPlayer } from "../../../server/players/newPlayer";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";

beforeAll(prepareClient);

test("whoever founds or leaves an alliance unheard isn't asked once more", async () => {
  const server = new ServerInside();
  const player = await server.logIn("unheard");
  // The answer takes 1 and the line is cut after 0.5, so the server has acted but the client
  // hasn't heard of it. The delay goes back to 0 before the reconnection, which then gets its
  // answers at once.
  const loseAnswer = async (press: () => void) => {
    server.delay = 1;
    press();
    await run(0.5);
    server.cut();
    server.delay = 0;
    await run(1);
    tap("btnReconnect");
    await run(3);
  };
  player.role.rankData.maxScore = 600;
  // Founding can be refused for want of diamonds.
  player.add({ [proto.ConstItemID.CTI_Diamond]: 1000 });
  await run(0.5);
  const form = (await openPopup("prefab/CreateAlliancePfb"))!;
  form.edit_name.text = "失而复得";
  form.edit_instruction.text = "一起守塔";
  await form.onClickCreate();
  await loseAnswer(() => openedPopup("prefab/CreateAllianceConfirmPopLayer")!.onClickCreate());
  expect(server.world.alliances.of(player.role.id)?.name).toBe("失而复得");
  // Both windows must be gone, or the player could press once more for something already done.
  expect([form.valid, openedPopup("prefab/CreateAllianceConfirmPopLayer")]).toEqual([false, null]);

  const question = (await openPopup("prefab/ExitAllianceConfirmPopLayer"))!;
  await loseAnswer(() => question.onClickConfirm());
  expect([server.world.alliances.of(player.role.id), question.valid]).toEqual([null, false]);
});

/** Whoever belongs nowhere can't put them out. */
const marks = [
  RedDotType.AllianceApplyInfo,
  RedDotType.NewAllianceInnerMsg,
  RedDotType.NewAlliance_JuanXian_AD,
  RedDotType.AllianceShop_Free_Red,
  RedDotType.Hotspring_Free_Red,
  RedDotType.AllianceStudyRed,
];

// The word names the player and chooses the branch below as well.
test.each(["is expelled", "leaves"])(
  "who %s while the line is down keeps no marks",
  async (how) => {
    const server = new ServerInside();
    const player = await server.logIn(how);
    const leader = newPlayer("leader", "会长");
    server.world.players.add(leader);
    const { alliances } = server.world;
    const given = { name: "远行", icon: 1, instruction: "x", joinType: 0, joinMinScore: 0 };
    // Founded directly in the server's world, as the leader has no client here.
    const alliance = alliances.found(leader, given);
    alliances.ask(player, alliance);
    await run(1);
    // A function, because the marks are read twice: before the line is cut and after the
    // reconnection.
    const lit = () => marks.filter((mark) => ReddotManager.getInstance().GetRedDotVisible(mark));
    // Makes sure that something was lit; without it, the empty list at the end would prove
    // nothing.
    expect(lit()).toContain(RedDotType.AllianceShop_Free_Red);
    // Cut before the player goes, so the client can't hear of it by a push and has to notice when
    // it reconnects.
    server.cut();
    await run(0.2);
    if (how === "leaves") alliances.leave(player);
    else alliances.expel(alliance, leader, player.role.id);
    tap("btnReconnect");
    await run(3);
    expect([Role.Instance.RoleData.allianceData.allianceID, lit()]).toEqual(["", []]);
    expect(AllianceDataCacheManager.getInstance().allianceInfo).toBeNull();
  },
);

test("what donations bring shows although their page has closed", async () => {
  const server = new ServerInside();
  const player = await server.logIn("generous");
  player.role.rankData.maxScore = 600;
  player.add({ [proto.ConstItemID.CTI_Diamond]: 1000 });
  const given = { name: "慷慨", icon: 1, instruction: "x", joinType: 0, joinMinScore: 0 };
  server.world.alliances.found(player, given);
  await run(0.5);
  const donations = (await openPopup("prefab/NewAlliance_JuanXian"))!;
  await run(0.5);
  // Long enough for the page to be hidden while the answer is still on its way.
  server.delay = 0.5;
  tap(donations.itemCells[0]!.btnJuanXian.node);
  donations.hide();
  await run(2);
  // The reward must not depend on the page that asked for it.
  expect(openedPopup("prefab/GetOneItem")).not.toBeNull();
});
