/*
 * Plays the invitation windows against a server that runs inside the test. Guests are put straight
 * into the server's world, the client's popups ask for them as usual, and the tests check labels,
 * buttons, diamonds and the number of shared cards. Since guests arrive without the client asking,
 * a test calls the window's start again to fetch the new state, and run gives the answers time to
 * arrive.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { ChannelType } from "@/Table/enums";
import { pass } from "@/testing/clock";
import { runInside } from "@/testing/hosts";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { noteInvitation } from "../../../server/players/invitedFriends";
import { newPlayer } from "../../../server/players/newPlayer";
import type { Player } from "../../../server/players/Player";
import { InviteFriendsListCell } from "./InviteFriendsListCell";
import { InviteSlot } from "./InviteSlot";

let server: ServerInside;
let player: Player;
let accounts = 0;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
});
beforeEach(async () => {
  // The server is shared by all tests, so each logs in under a new name, host1, host2 and so on;
  // one test's friends and claims do not count in the next.
  player = await server.logIn(`host${++accounts}`);
  Object.assign(player.role.rankData, { historyMaxScore: 400 });
});

/** A new account that came by the player's card, and has so many cups. */
function bring(name: string, cups: number, wechatName = ""): void {
  // The id starts with the player's own, which lets several tests bring a guest called "one".
  const guest = newPlayer(`${player.role.id}-${name}`, name);
  Object.assign(guest.role.rankData, { score: cups, historyMaxScore: cups });
  server.world.players.add(guest);
  noteInvitation(server.world, player.role.id, guest, { wechatName, wechatHead: "" });
}

/** Inside WeChat; counts the cards that were shared. */
function countCards(): () => number {
  let cards = 0;
  runInside({ wx: { shareAppMessage: () => cards++ } }, ChannelType.ChannelType_WechatGame);
  return () => cards;
}

async function closeReward(): Promise<void> {
  // The reward popup opens only after the server's answer, so time must pass before it is looked
  // up, and again after hiding it.
  await run(1);
  openedPopup("prefab/GetOneItem")!.hide();
  await run(1);
}

test("friends fill the stages, free places invite, and a stage's reward leads to the next", async () => {
  const cards = countCards();
  bring("one", 600);
  const window = (await openPopup("prefab/InviteFriends"))!;
  await run(1);
  // One friend with 600 cups meets the first goal of 1.
  expect([window.getawardBtn.active, window.inviteBtn.active]).toEqual([true, false]);
  const before = Role.Instance.Diamond;
  tap(window.getawardBtn);
  await closeReward();
  expect(Role.Instance.Diamond).toBe(before + 50);

  bring("beginner", 100);
  window.start();
  await run(1);
  // The first friend was used up by stage one, and 100 cups are short of the 500 needed, so both
  // friends of stage two are missing although one slot is taken.
  expect([window.stageNum.text, window.desc.text, window.yqhy_jia.active]).toEqual([
    "2",
    "2",
    true,
  ]);
  const [taken, free] = window.node.getAllBelow(InviteSlot);
  expect(taken!.scoretxt.text).toBe("100/500");
  tap(taken!.icon.node);
  tap(free!.icon.node);
  // Two slots were touched, but only the free one shares a card.
  expect(cards()).toBe(1);
});

test("friends beyond a stage's goal count for the next one", async () => {
  for (const name of ["one", "two", "three"]) bring(name, 600);
  const window = (await openPopup("prefab/InviteFriends"))!;
  await run(1);
  const missing = () => [window.stageNum.text, window.desc.text];
  expect(missing()).toEqual(["1", "0"]);
  tap(window.getawardBtn);
  await closeReward();
  // Three friends less the one for stage one leave two, which meets the second goal at once.
  expect([missing(), window.getawardBtn.active]).toEqual([["2", "0"], true]);
});

test("the help goes with the next touch, but not before its own button is pressed", async () => {
  const window = (await openPopup("prefab/InviteFriends"))!;
  await run(1);
  window.help();
  // The last child of the help is its button; the popup it opens shows that the touch did not
  // close the help first.
  tap(window.tipsNode.children.at(-1)!);
  await run(1);
  openedPopup("prefab/InviteFriendsDoc")!.hide();
  await run(1);
  tap(window.inviteBtn);
  expect(window.tipsNode.active).toBe(false);
});

test("each friend with enough cups pays once, and then stands behind the others", async () => {
  const window = (await openPopup("prefab/InviteFriends"))!;
  await openPopup("prefab/InviteFriendsList");
  await run(1);
  const list = openedPopup("prefab/InviteFriendsList")!;
  expect(list.emptyNode.active).toBe(true);
  bring("one", 600);
  bring("two", 500, "小二");
  bring("beginner", 499);
  list.start();
  await run(1);
  const names = () =>
    list.node.getAllBelow(InviteFriendsListCell).map(({ friendName }) => friendName.text);
  // 500 cups are just enough and 499 are not, so the beginner is missing. The second friend
  // appears under the WeChat name.
  expect([names(), window.reddotlist.active]).toEqual([["one", "小二"], true]);
  // The first row is claimed each time. After one claim "one" moves behind; after both, the rows
  // are equal again and return to the server's order.
  for (const left of [
    ["小二", "one"],
    ["one", "小二"],
  ]) {
    const before = Role.Instance.Diamond;
    tap(list.node.getBelow(InviteFriendsListCell)!.btnClaim);
    await closeReward();
    expect([names(), Role.Instance.Diamond]).toEqual([left, before + 50]);
  }
  expect(window.reddotlist.active).toBe(false);
  closePopups();
});

test("the day's reward waits for a friend, and comes once", async () => {
  const cards = countCards();
  const popup = (await openPopup("prefab/InviteFriendsEveryDay"))!;
  await run(1);
  const [place] = popup.addflag1;
  // The plus picture's path, kept to recognize a free place again on the next day.
  const free = place!.picture?.path;
  tap(place!.node);
  expect([cards(), popup.getawardNode.active]).toEqual([1, false]);
  // No cups are needed for the daily reward, unlike for the stages.
  bring("one", 0);
  popup.start();
  await run(1);
  tap(place!.node);
  // The place is taken now, so the second touch shares nothing and the count stays at 1.
  expect(cards()).toBe(1);
  const before = Role.Instance.Diamond;
  tap(popup.getawardNode);
  await closeReward();
  expect(Role.Instance.Diamond).toBe(before + 30);
  popup.hide();
  await run(1);
  const again = (await openPopup("prefab/InviteFriendsEveryDay"))!;
  await run(1);
  expect([again.aleadyGetAwardNode.active, again.getawardNode.active]).toEqual([true, false]);
  // Calls the method directly, as the button is hidden; a second claim on the same day must leave
  // the diamonds at 30 more than before.
  again.getAward();
  await run(1);
  expect([Role.Instance.Diamond, textOf(again.node).includes("已领取")]).toEqual([
    before + 30,
    true,
  ]);

  // The next day has room for another friend.
  pass(24 * 60 * 60);
  // A whole day has passed on the clock, so the fresh answer must empty the place and let it
  // invite again.
  again.start();
  await run(1);
  expect(again.addflag1[0]!.picture?.path).toBe(free);
  tap(again.addflag1[0]!.node);
  expect(cards()).toBe(2);
});
