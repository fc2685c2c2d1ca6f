/*
 * Checks the profile popup from the outside: it opens one, plays the server's answer and looks at
 * nodes, texts and messages sent. `open` does this for nearly every test, and each starts from a
 * new connection, an empty scene and a fresh login. Most answers are made up by `profileOf`, with
 * the parts that matter passed in; the last test runs against the server's own code instead.
 * Several tests open or answer twice, to show that nothing is left over from the record before.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { farmManager } from "@/Logic/Farm/FarmManager";
import { LoginData } from "@/Logic/Login/LoginData";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { openFight } from "@/testing/fight";
import { lendTitleBadges } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { profileOf } from "@/testing/profile";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { robotOf } from "../../../server/robots";
import { openProfile } from "./openProfile";
import type { PlayerInfo } from "./PlayerInfo";

beforeAll(prepareClient);
beforeEach(() => {
  connect();
  emptyScene();
  lendTitleBadges();
  // A best score this high opens the player's own farm, without which `btn_farm` would not appear
  // on anybody's profile.
  logIn({ rankData: { historyMaxScore: 99999 } });
});

/** Opens the profile of "other", unless the record says of whom. */
async function open(record: Parameters<typeof profileOf>[0] = {}): Promise<PlayerInfo> {
  // The id is taken from the record, so the profile asked for and the answer played belong to the
  // same player.
  const { roleId = "other" } = record.player ?? {};
  await openProfile(roleId);
  // Makes sure that opening has asked for this player before the answer is played.
  expect(sent(Ptl.PlayerInfoReq).roleId).toBe(roleId);
  receive(Ptl.PlayerInfoRsp, profileOf(record));
  await run(0.5);
  return openedPopup("prefab/PlayerInfo")!;
}

/**
 * The id is that of the logged-in player, which is what makes the profile one's own.
 */
const own = { player: { roleId: "player", roleName: "小明" } };

const buttons = [
  "btn_change_name",
  "btn_change_title",
  "node_setHead",
  "btn_add_friend",
  "btn_private_chat",
  "btn_farm",
] as const;
/**
 * Lists the active buttons in the order of `buttons`, with the copy button of the formation block
 * last. It reads each button's own flag, not whether a parent hides it.
 */
const shownButtons = (profile: PlayerInfo) => [
  ...buttons.filter((name) => profile[name].node.active),
  ...(profile.node_player_formation_model.btn_copy_formation.node.active ? ["copy"] : []),
];

test("the buttons fit whose profile it is, and a fight that goes on", async () => {
  const ofOwn = ["btn_change_name", "btn_change_title", "node_setHead"];
  expect(shownButtons(await open(own))).toEqual(ofOwn);
  const ofOthers = ["btn_add_friend", "btn_private_chat", "btn_farm", "copy"];
  expect(shownButtons(await open())).toEqual(ofOthers);
  // Logs in with the same best score as before, so the fight is the one thing that differs: it
  // takes away the private chat and the farm, and leaves the other two.
  await openFight({ player: { rankData: { historyMaxScore: 99999 } } });
  expect(shownButtons(await open())).toEqual(["btn_add_friend", "copy"]);
});

test("others' heroes don't wear the skins of whoever looks", async () => {
  const [hero] = profileOf().pvpCardInfo!.cardLists;
  // The one who looks owns the same card with a skin; the portrait must still come from the plain
  // path of the card.
  logIn({ items: [{ staticId: hero!.staticId, skinId: 30001 }] });
  const [face] = (await open()).node_player_formation_model.node_card;
  expect(face!.spr_portrait.picture?.path).toBe(`card/${hero!.staticId}`);
});

test("before each answer there is nothing to press, nor a title to look at", async () => {
  await openProfile("other");
  await run(0.5);
  const { node_setHead, node_title, btn_farm } = openedPopup("prefab/PlayerInfo")!;
  expect([node_setHead.node.active, node_title.active]).toEqual([false, false]);
  // `initData` may already have activated the button itself, so only `activeInTree` tells that its
  // row is still hidden.
  const canVisit = () => btn_farm.node.activeInTree;
  expect(canVisit()).toBe(false);
  receive(Ptl.PlayerInfoRsp, profileOf());
  expect(canVisit()).toBe(true);
  await openProfile("another");
  // Asking for another player hides the row again, though the former record is still on screen.
  expect(canVisit()).toBe(false);
});

test("a player who doesn't exist changes nothing", async () => {
  const profile = await open();
  // An answer without `playerBaseInfo` stands for a player who doesn't exist, and the former name
  // has to stay.
  receive(Ptl.PlayerInfoRsp);
  expect(profile.lbl_name.text).toBe("小红");
});

test("without a title one's own line says so, and another's is gone", async () => {
  const profile = await open({ player: { ...own.player, title: 101 } });
  // False when the line is hidden, else its text, so one value tells both cases apart.
  const shown = () => profile.node_title.active && textOf(profile.node_title);
  expect(shown()).toBe("初露锋芒");
  // One's own line stays and says that there is no title; the other player's, below, disappears.
  receive(Ptl.PlayerInfoRsp, profileOf(own));
  expect(shown()).toBe("称号：无");
  receive(Ptl.PlayerInfoRsp, profileOf());
  expect(shown()).toBe(false);
});

test("another player's title leads to all that they have, one's own to nothing", async () => {
  await open({ player: { ...own.player, title: 101 } });
  tap("node_title");
  await run(0.3);
  expect(openedPopup("prefab/SelectTitle")).toBeNull();
  // The text looked for belongs to 102, which isn't the title worn, so the list must hold more
  // than that one.
  await open({ player: { title: 101, titles: [101, 102] } });
  tap("node_title");
  await run(0.5);
  expect(textOf("prefab_SelectTitle")).toContain("百战老将");
});

test("a new look is worn at once, also without a screen, but not by others", async () => {
  const { RoleData } = Role.Instance;
  const { Failed } = proto.CommonErrorCode;
  // No profile is open yet, so these answers must reach the record by themselves. The failed one
  // carries 301, and the frame has to stay 304.
  receive(Ptl.ChangeAvatarFrameRsp, { avatarFrame: 304 });
  receive(Ptl.ChangeAvatarFrameRsp, { result: Failed, avatarFrame: 301 });
  receive(Ptl.ChangeIndexCardRsp, { indexCardId: 13040 });
  receive(Ptl.SetRoleTitleRsp, { roleTitleID: 101 });
  expect(RoleData).toMatchObject({ avatarFrame: 304, indexCard: 13040, titleID: 101 });

  const profile = await open(own);
  const look = () => [profile.node_role_card.spr_portrait.picture?.path, profile.lbl_title.text];
  receive(Ptl.SetRoleTitleRsp, { roleTitleID: 102 });
  receive(Ptl.ChangeNameRsp, { name: "小刚" });
  await run();
  expect(profile.lbl_name.text).toBe("小刚");
  expect(textOf(profile.node_title)).toBe("百战老将");
  // The label's own text is empty although the line reads "百战老将": a title is shown by something
  // below the label, not by its text.
  expect(look()).toEqual(["card/13040", ""]);

  // From here on the popup shows somebody else, so the player's own new head must leave the
  // picture as it was.
  receive(Ptl.PlayerInfoRsp, profileOf());
  await run();
  const before = look();
  receive(Ptl.ChangeIndexCardRsp, { indexCardId: 13040 });
  await run();
  expect(look()).toEqual(before);
});

// Each row has the alliance's id, the player's group and the tip expected. An empty group counts
// as "1000", which isn't the "1" logged in to, so the third row ends like the second.
test.each([
  ["no alliance", "", "1", undefined],
  ["one elsewhere", "7", "2", "不可查看非本服玩家公会信息"],
  ["one that nobody knows where", "7", "", "不可查看非本服玩家公会信息"],
])("a tap on %s", async (_, allianceUUID, group, tip) => {
  LoginData.Instance.loginGroup = "1";
  await open({ player: { group }, alliance: { allianceUUID } });
  tap("node_alliance");
  await run(0.1);
  // Where no tip is expected, the tap must not have sent anything either.
  expect(tip ? textOf("BlackTips") : unread()).toEqual(tip ?? []);
});

test("an alliance of the player's server takes the profile's place", async () => {
  LoginData.Instance.loginGroup = "1";
  await open({ player: { group: "1" }, alliance: { allianceUUID: "7" } });
  tap("node_alliance");
  await run(0.5);
  const paths = ["prefab/AllianceDetailPopLayer", "prefab/PlayerInfo"] as const;
  // The profile may go only once the alliance is open, so both are looked at together.
  expect(paths.map((path) => openedPopup(path) !== null)).toEqual([true, false]);
});

test("only friends talk in private; the chat takes the profile's place", async () => {
  await open();
  tap("btn_private_chat");
  expect(sent(Ptl.CheckPlayerIsMyFriendReq).playerUUID).toBe("other");
  // The refusal comes first and must leave the profile open, since the second answer is handled by
  // the same popup.
  receive(Ptl.CheckPlayerIsMyFriendRsp, { bMyFriend: false });
  await run(0.1);
  expect(textOf("BlackTips")).toBe("先加为好友才能私聊");
  receive(Ptl.CheckPlayerIsMyFriendRsp, { bMyFriend: true });
  await run(0.5);
  expect(openedPopup("prefab/PlayerInfo")).toBeNull();
  expect(textOf("prefab_ChatMainPage")).toContain("小红");
});

test("a farm is visited once the other player has one; from a farm, it changes to theirs", async () => {
  const visited: string[] = [];
  const { LocalMsg_Farm_Reset_View } = LOCAL_MESSAGE;
  // Records whose farm is asked for by message, as opposed to a jump, which sets `curFarmerID`.
  Net.listenLoaclMessage(LocalMsg_Farm_Reset_View, ({ roleID }) => visited.push(roleID));
  // The plain record has too low a best score for a farm, so the tap ends in a tip.
  await open();
  tap("btn_farm");
  await run(0.1);
  expect(textOf("BlackTips")).toBe("孵化基地尚未开放");

  const farmer = { season: { historyMaxScore: 99999 } };
  const profile = await open(farmer);
  // Has to follow `open`, because `initData` resets the flag. For the same reason the later `open`
  // leads to a jump again.
  profile.isInFarm(true);
  tap("btn_farm");
  expect([visited, farmManager.curFarmerID]).toEqual([["other"], ""]);
  await run(0.5);
  await open(farmer);
  tap("btn_farm");
  expect([farmManager.curFarmerID, farmManager.roleName]).toEqual(["other", "小红"]);
});

test("the upper grades show the season's best and end, and from then on the record stays", async () => {
  const parts = async (curScore: number, historyMaxScore: number) => {
    const profile = await open({ season: { curScore, historyScore: 20, historyMaxScore } });
    const { node_player_cur_season_model: season, node_player_history_season_model: past } =
      profile;
    // In turn: the score of the upper grades, the badge of the lower ones, and the block with past
    // seasons.
    return [season.node_max_score.active, season.node_badge_icon.active, past.node.active];
  };
  expect(await parts(640, 640)).toEqual([false, true, false]);
  // The current score of 640 is still in the lower grades, but the best of 2400 keeps the record
  // visible.
  expect(await parts(640, 2400)).toEqual([false, true, true]);
  expect(await parts(2400, 2400)).toEqual([true, false, true]);
});

// 2 of 3 is rounded to two decimals, while 12.5 and 50 get no zeros added. A win without any fight
// must give 0% and not a division by zero.
test.each([
  [3, 2, "66.67%"],
  [8, 1, "12.5%"],
  [2, 1, "50%"],
  [0, 1, "0%"],
])("of %d fights %d were won", async (fightCount, fightWinCount, rate) => {
  const { node_fight_record_model } = await open({ fights: { fightCount, fightWinCount } });
  expect(node_fight_record_model.lbl_fight_win_rate.text).toBe(rate);
});

test("a robot's deck is copied by whoever has all of its cards, on the real server", async () => {
  // Answers come from the server's code here, so nothing is played with `receive`.
  const player = await new ServerInside().logIn("copier");
  await openProfile("r200");
  await run(0.5);
  expect(textOf("lbl_name")).toMatch(/^陪练/);
  tap("btn_copy_formation");
  await run(0.1);
  expect(textOf("BlackTips")).toBe("拥有卡组中的全部卡牌后才能复制");

  const { deckData, lordData } = robotOf("r200")!.fighter;
  const cards = deckData.map(({ staticId }) => staticId);
  // Gives one of each card in the robot's deck and its lord, which is just enough to copy it.
  player.add(Object.fromEntries([...cards, lordData.staticId].map((id) => [id, 1])));
  await run(0.1);
  tap("btn_copy_formation");
  await run(0.1);
  tap("bt_team03");
  await run(0.5);
  // The third team button stands for index 2.
  const deck = player.role.decks[2]!;
  // A deck holds the ids of the player's own items, so they are turned into card ids before
  // comparing them with the robot's.
  const copied = [...deck.deckItems, deck.lord].map((id) => player.itemById(id)?.staticId);
  expect(copied).toEqual([...cards, lordData.staticId]);
  expect(textOf("BlackTips")).toContain("卡组复制成功");
});
