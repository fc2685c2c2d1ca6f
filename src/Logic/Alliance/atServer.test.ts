/*
 * Plays the alliance from founding to a change of season, with the real client talking to the real
 * server code in one process. Taps go through the screens, while the server's world is reached
 * directly to prepare things and to check results. Server, player and running scene are shared by
 * all tests, which build on each other and need their order: the first leaves its alliance, the
 * second founds another, the third opens a box there, the fourth moves to a foreign one, and the
 * fifth bathes in it. The last turns the clock forward, which would disturb any test after it.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { ChatMainPage } from "@/Logic/Chat/ChatMainPage";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { MainScene } from "@/Logic/Main/MainScene";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf, typeText } from "@/testing/stage";
import { batherOf } from "../../../server/alliances/hotspring";
import { medalsOf } from "../../../server/players/medals";
import { newPlayer } from "../../../server/players/newPlayer";
import type { Player } from "../../../server/players/Player";
import { now } from "../../../server/time";
import { NewAllianceTog } from "./AllianceDataCacheManager";
import { AllianceLayer } from "./AllianceLayer";
import { AllianceMemberInfoBarPfb } from "./AllianceMemberInfoBarPfb";
import { JoinType } from "./alliance.rules";
import { NewAlliance_boxNode_ItemCell } from "./boxes/NewAlliance_boxNode_ItemCell";
import { AllianceHotspringPlayerNode } from "./hotspring/AllianceHotspringPlayerNode";
import { NewAlliance_HotspringNode } from "./hotspring/NewAlliance_HotspringNode";
import { NewAlliance_shopNode_item } from "./shop/NewAlliance_shopNode_item";

let server: ServerInside;
let player: Player;
let errors: ReturnType<typeof vi.spyOn>;

// The server is there before the client is prepared, and the player is logged in before the main
// scene loads.
beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("founder");
  // The scores are written without any message, so both the server's copy and the client's have to
  // be changed.
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score: 600, maxScore: 600, historyMaxScore: 600 });
  // Adds just the difference, so the player has exactly 1000 diamonds whatever a new one starts
  // with.
  player.add({ [proto.ConstItemID.CTI_Diamond]: 1000 - player.role.diamond });
  // Watching starts before the scene loads, so errors during loading count as well.
  errors = vi.spyOn(console, "error");
  await loadScene("MainScene");
  // Popups may follow one another after the start, so they are closed in several rounds; one left
  // open could catch the taps meant for the page.
  for (let i = 0; i < 5; i++) {
    await run(2);
    closePopups();
  }
  MainScene.Instance?.navigation.onClickAlliance();
  await run(1);
});

/**
 * The second of waiting leaves time for the server's answer and for what opens or closes because
 * of it.
 */
async function press(button: string): Promise<void> {
  tap(button);
  await run(1);
}

const shown = () => textOf(page().node_alliance_layer.node);
/**
 * Looked up on each call, so no test holds on to a page that has since been replaced.
 */
const page = () => MainScene.Instance!.node.getBelow(AllianceLayer)!;
/**
 * Reads the mark that MedalBoxes sets whenever its data changes.
 */
const isBoxDue = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.NewAllianceInnerMsg);

test("an alliance is founded, takes somebody in, talks, and is left again", async () => {
  tap(page().node_society_list.allianceItem.node);
  await run(1);
  expect(page().node_none_alliance_page.list_view.getContent()!.children.length).toBeGreaterThan(2);
  await press("btn_create");
  const form = openedPopup("prefab/CreateAlliancePfb")!;
  form.edit_name.text = "星火燎原";
  form.edit_instruction.text = "一起守塔";
  form.turnJoinType(1);
  tap(form.btn_create.node);
  await run(1);
  openedPopup("prefab/CreateAllianceConfirmPopLayer")!.onClickCreate();
  await run(1);
  // Founding has cost 300 of the 1000 diamonds.
  expect(player.role.diamond).toBe(700);
  for (const text of ["星火燎原", "创建公会成功"]) expect(shown()).toContain(text);
  const alliance = server.world.alliances.of(player.role.id)!;

  // This player exists only in the server's world and has no client, so the request to join is
  // made there directly.
  const other = newPlayer("applicant", "远方来客");
  server.world.players.add(other);
  server.world.alliances.ask(other, alliance);
  await run(1);
  expect(ReddotManager.getInstance().GetRedDotVisible(RedDotType.AllianceApplyInfo)).toBe(true);
  await press("btn_apply");
  await press("btn_agree");
  expect(textOf("BlackTips")).toContain("玩家远方来客已加入公会");
  expect(Object.keys(alliance.members)).toContain("applicant");
  closePopups();
  await run(1);
  expect(shown()).toContain("成员：2/");

  typeText(page().node.getBelow(ChatMainPage)!.editbox_chat.node, "欢迎新朋友");
  tap(page().node.getBelow(ChatMainPage)!.btn_send.node);
  await run(1);
  expect(shown()).toContain("欢迎新朋友");

  // After the connection is lost and restored, the message written before has to be in the chat
  // again.
  server.cut();
  await run(1);
  await press("btnReconnect");
  await run(3);
  closePopups();
  await run(1);
  expect(shown()).toContain("欢迎新朋友");

  page().node_alliance_layer.onSelectTog(NewAllianceTog.players);
  await run(1);
  const row = page()
    .node.getAllBelow(AllianceMemberInfoBarPfb)
    .find(({ lbl_name }) => lbl_name.text === "远方来客")!;
  tap(row.personel.btn_cancel.node);
  await run(1);
  await press("btn_confirm");
  expect(textOf("BlackTips")).toContain("已将该成员移出公会");
  expect(shown()).not.toContain("远方来客");

  page().node_alliance_layer.onSelectTog(NewAllianceTog.chat);
  await run(1);
  await press("btn_guanli");
  await press("btn_exit");
  await press("btn_confirm");
  // Compared as a whole, so no other tip may be showing at the same time.
  expect(textOf("BlackTips")).toBe("您已退出公会");
  expect(page().node_none_alliance_page.node.active).toBe(true);
  expect(server.world.alliances.of(player.role.id)).toBeNull();
  expect(errors).not.toHaveBeenCalled();
});

test("donations bring medals and points, which buy something", async () => {
  const given = { name: "勤劳", icon: 1, instruction: "", joinType: 2, joinMinScore: 0 };
  const alliance = server.world.alliances.found(player, given);
  // The alliance was founded on the server without a request, so the client has to be told by
  // hand.
  player.send(Ptl.CreateAllianceRsp, {
    allianceInfo: server.world.alliances.infoFor(player, alliance),
  });
  await run(1);
  // Set on the server's side only, as a start to which the donations add.
  medalsOf(player).amount = 10;
  await press("btn_donate");
  const donations = openedPopup("prefab/NewAlliance_JuanXian")!;
  // Three attempts at something allowed twice: the third must change nothing, so the count stays
  // at 2 of 2 and the experience at 100.
  for (let i = 0; i < 3; i++) {
    tap(donations.itemCells[0]!.btnJuanXian.node);
    await run(1);
    openedPopup("prefab/GetOneItem")?.hide();
    await run(1);
  }
  expect(alliance.exp).toBe(100);
  expect(donations.itemCells[0]!.lbTimes.text).toBe("(2/2)");
  // The first box can be taken.
  expect(isBoxDue()).toBe(true);
  donations.hide();

  page().node_alliance_layer.onSelectTog(NewAllianceTog.shop);
  await run(1);
  const [free, first] = page().node.getAllBelow(NewAlliance_shopNode_item);
  // The free offer is bought at once, while the one with a price asks for confirmation first.
  free!.onBuy();
  await run(1);
  openedPopup("prefab/GetOneItem")!.hide();
  first!.onBuy();
  await run(1);
  openedPopup("prefab/NewAlliance_shopNode_BuyConfirm")!.onConfirm();
  await run(1);
  // Donating has brought 120 points, and the offer cost 33, which leaves 87.
  expect(textOf("lbsupport")).toBe(String(120 - 33));
  // The labels count what is left, not what was bought: one purchase turns 1 into 0 and 3 into 2.
  expect([free!.lbTimes.text, first!.lbTimes.text]).toEqual(["0/1", "2/3"]);
  const rules = textRule.getStrings(tab.HelpTitleName.HelpTitleName_AllianceHelp)!;
  expect(rules.strings[0]).toContain("每日经验进度：100/");
});

test("a box that is pressed twice is taken once, and nobody complains", async () => {
  closePopups();
  player.add({ [proto.ConstItemID.CTI_AllianceMedal]: 50 });
  page().node_alliance_layer.onSelectTog(NewAllianceTog.box);
  await run(1);
  const { rightItem } = page().node.getBelow(NewAlliance_boxNode_ItemCell)!;
  // No time passes between the two taps, so the second comes before any answer to the first.
  for (let i = 0; i < 2; i++) tap(rightItem.node);
  await run(0.5);
  expect(textOf(runningScene()!)).not.toContain("没有可领取的奖励");
  // The ID stands there once; a second taking would have added it again or brought the message
  // excluded above.
  expect(medalsOf(player).right).toEqual([1]);
  closePopups();
});

test("whoever joins reads of it in the chat, and all see how many they are", async () => {
  const { alliances, players } = server.world;
  alliances.leave(player);
  // One that takes everybody is needed, since there is nobody here to agree to the request.
  const alliance = alliances.all().find(({ joinType }) => joinType === JoinType.Free)!;
  alliances.ask(player, alliance);
  await run(1);
  expect(shown()).toContain(`${player.role.name}玩家已加入公会`);
  players.add(newPlayer("next", "后来的人"));
  // Done on the server alone, so the client can learn the new number only from what the server
  // sends.
  alliances.takeIn(alliance, "next");
  await run(1);
  expect(shown()).toContain(`成员：${Object.keys(alliance.members).length}/`);
});

test("a bath among the others: in, to another place, and out again with experience", async () => {
  const look = async () => {
    // As tasks do.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_OpenAllianceTog, NewAllianceTog.hotspring);
    await run(1);
  };
  await look();
  const spring = page().node.getBelow(NewAlliance_HotspringNode)!;
  const bathers = () => page().node.getAllBelow(AllianceHotspringPlayerNode);
  const own = () => bathers().find((bather) => bather.getUserId() === player.role.id);
  // Three others are bathing already, and the player isn't among them yet.
  expect([bathers().length, own()]).toEqual([3, undefined]);
  tap(spring.toHotspring.node);
  await run(1);
  await press("btn_normal");
  // The point is given in the pool's own coordinates and turned into world ones for the tap, so
  // the bather's position can be compared with the same two numbers.
  tap(own()!.node.parent!.toWorld(40, -150));
  await run(1);
  expect(own()!.node.position).toEqual({ x: 40, y: -150 });

  const alliance = server.world.alliances.of(player.role.id)!;
  // Moves the start of the bath back by 1800 seconds, half an hour, instead of waiting. The tab is
  // then opened again so that the client hears of it.
  Object.assign(batherOf(alliance, player.role.id)!, { since: now() - 1800 });
  await look();
  expect([spring.hotCDNode.active, spring.endRed.active]).toEqual([false, true]);
  const { exp } = player.role;
  tap(spring.endHotspring.node);
  await run(1);
  await press("btn_leave");
  // The finished bath is worth 150 experience, and leaving removes the player from the pool.
  expect([own(), player.role.exp]).toEqual([undefined, exp + 150]);
});

test("with a new season the medal boxes and their time begin anew", async () => {
  medalsOf(player).amount = 1000;
  const { fightId } = Role.Instance.RoleData.rankData;
  const end = tab.Data.RankFightTableById.getValue(fightId)!.EndTime;
  // Leaves 60 seconds of the season, so the time shown consists of seconds alone.
  pass(end - now() - 60);
  page().node_alliance_layer.onSelectTog(NewAllianceTog.box);
  await run(2);
  expect(textOf("lbTime")).toMatch(/^\d+秒$/);
  expect(isBoxDue()).toBe(true);
  // Goes past the end with about ten seconds to spare. The 1000 medals must be gone by then, and
  // the time counts in days again.
  await run(70);
  expect(textOf("lbTime")).toMatch(/天/);
  expect(isBoxDue()).toBe(false);
});
