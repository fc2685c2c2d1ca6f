/*
 * Plays the skin pop-ups the way a player would: a test taps nodes, lets time run and then reads
 * what the client shows and, in the tests with a ServerInside, what the server's player holds. In
 * those tests a change has to travel to the server and back, hence the run after a tap on the
 * equip button. The last three tests set up the player through logIn and look at the client alone.
 * The cardSkin maps hold 1 for a skin that is worn and 0 for one that is owned but not worn.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { shoppage1manager } from "@/Logic/shop/weekly/shoppage1manager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import type { CardSkin } from "./CardSkin";
import { CardSkinItem } from "./CardSkinItem";

/**
 * Serves both as the hero's card id and as the skin id of the hero's own look, so wornIn yields it
 * when no other skin is worn.
 */
const LUNA = 11010;
const [RABBIT, WITCH] = [30001, 30004] as const;

beforeAll(prepareClient);

async function openSkins(cardId: number): Promise<CardSkin> {
  const skins = (await openPopup("prefab/CardSkin", { showAction: false }))!;
  skins.initData(cardId);
  await run(0.1);
  return skins;
}

/**
 * The tests count on the order of the entries: 0 is the hero's own look, 1 is RABBIT, 2 is WITCH.
 */
const entriesOf = (skins: CardSkin) => skins.skin_list.getAllBelow(CardSkinItem);
/**
 * Gives a list rather than one id, so that two entries marked as worn at once would fail a test.
 */
const wornIn = (skins: CardSkin) =>
  entriesOf(skins)
    .filter(({ tipEquip }) => tipEquip.active)
    .map((entry) => entry.getSkinId());

test("a hero changes from skin to skin and back, on the real server", async () => {
  const player = await new ServerInside().logIn("dresser");
  player.add({ [LUNA]: 1 });
  // The skins are entered on both sides by hand, in the server's player and in the client's role,
  // because both maps are compared after each change.
  for (const skin of [RABBIT, WITCH]) {
    player.role.cardSkin.set(skin, 0);
    Role.Instance.RoleData.cardSkin.set(skin, 0);
  }
  await run(0.2);
  const page = (await openPopup("prefab/CardDetail", { showAction: false }))!;
  page.setCardData(player.item(LUNA)!.id);
  await run(0.2);
  expect([page.heroSkin.active, page.skinRed.active]).toEqual([true, true]);
  await page.onHeroSkin();
  const skins = (await openPopup("prefab/CardSkin"))!;
  await run(0.2);
  // The pop-up opens on the look that is worn already, so there is nothing to equip and the button
  // stays away.
  expect([wornIn(skins), skins.btn_equip.node.active]).toEqual([[LUNA], false]);

  // Entry to tap, skin worn afterwards, then the states of RABBIT and WITCH. The second step shows
  // that changing also takes off: WITCH goes from 0 to 1 while RABBIT falls from 1 back to 0.
  for (const [entry, worn, states] of [
    [1, RABBIT, [1, 0]],
    [2, WITCH, [0, 1]],
    [0, LUNA, [0, 0]],
  ] as const) {
    tap(entriesOf(skins)[entry]!.node);
    await run(0.1);
    expect(skins.btn_equip.node.active).toBe(true);
    tap(skins.btn_equip.node);
    await run(0.3);
    expect([wornIn(skins), textOf(skins.already_receive.node)]).toEqual([[worn], "已装备"]);
    for (const { cardSkin } of [player.role, Role.Instance.RoleData])
      expect([RABBIT, WITCH].map((skin) => cardSkin.get(skin))).toEqual(states);
    // The hero's own look is stored on the card as 0, not as its skin id.
    expect(player.item(LUNA)?.skinId).toBe(worn === LUNA ? 0 : worn);
  }
  skins.hide();
  await run(0.5);
  // Both skins have been worn by now, so the page behind the pop-up has nothing new left to point
  // at.
  expect(page.skinRed.active).toBe(false);
});

test("a skin that an arrow led to is no news once it was worn", async () => {
  const player = await new ServerInside().logIn("arrows");
  player.add({ [LUNA]: 1 });
  for (const { cardSkin } of [player.role, Role.Instance.RoleData]) cardSkin.set(RABBIT, 0);
  await run(0.1);
  const skins = await openSkins(LUNA);
  const { red } = entriesOf(skins)[1]!;
  const marks = [red.active];
  skins.onRight();
  // The first round puts on RABBIT, to which the arrow led, and steps back to the hero's own look;
  // the second round puts that on. So marks holds the dot before, while RABBIT is worn, and after
  // it was taken off.
  for (let i = 0; i < 2; i++) {
    tap(skins.btn_equip.node);
    await run(0.3);
    marks.push(red.active);
    skins.onLeft();
  }
  expect(wornIn(skins)).toEqual([LUNA]);
  expect(marks).toEqual([true, false, false]);
});

test("a skin that was put on elsewhere is no news once it is taken off", async () => {
  const player = await new ServerInside().logIn("traveller");
  player.add({ [LUNA]: 1 });
  // Being worn shows in two places, the card's skinId and the state 1 in the maps. Both are set
  // before the pop-up opens, so RABBIT is never tapped in it.
  player.item(LUNA)!.skinId = RABBIT;
  player.updateItems(player.item(LUNA)!);
  for (const { cardSkin } of [player.role, Role.Instance.RoleData]) cardSkin.set(RABBIT, 1);
  await run(0.1);
  const skins = await openSkins(LUNA);
  tap(entriesOf(skins)[0]!.node);
  tap(skins.btn_equip.node);
  await run(0.3);
  expect([wornIn(skins), entriesOf(skins)[1]!.red.active]).toEqual([[LUNA], false]);
});

test("a skin is on the hero though its page closes before the answer", async () => {
  const server = new ServerInside();
  const player = await server.logIn("hurried");
  player.add({ [LUNA]: 1 });
  for (const { cardSkin } of [player.role, Role.Instance.RoleData]) cardSkin.set(RABBIT, 0);
  await run(0.1);
  const skins = await openSkins(LUNA);
  skins.onRight();
  // Holds the answer back until the pop-up is hidden; the run of 1.5 below outlasts the delay.
  server.delay = 1;
  tap(skins.btn_equip.node);
  skins.hide();
  await run(1.5);
  // Opened afresh, the pop-up can only know of the change from the client's data, not from what it
  // showed before.
  const again = await openSkins(LUNA);
  expect(wornIn(again)).toEqual([RABBIT]);
});

test("a skin that was bought is new to the player", async () => {
  const player = await new ServerInside().logIn("buyer");
  // The gifts must have arrived before getWeekGift is read.
  shoppage1manager.req_Msg_GetWeeklyGiftBagInfoReq();
  await run(0.2);
  const gifts = shoppage1manager.getWeekGift()!.giftBagList;
  const { rechargeID, reward } = gifts.find(
    ({ reward }) => reward.rewardType === tab.RewardType.RewardType_CardSkinType,
  )!;
  SdkManager.Instance.sendPayStartMsg(rechargeID);
  await run(1);
  // A bought skin comes in as owned but not worn, which is what makes its red dot light up.
  expect(player.role.cardSkin.get(reward.rewardId)).toBe(0);
  expect(Role.Instance.isCardSkinRed(reward.rewardId)).toBe(true);
});

test("arrows pass by what is new, a touch takes note of it", async () => {
  emptyScene();
  logIn({ items: [{ staticId: LUNA }], cardSkin: new Map([[RABBIT, 0]]) });
  const skins = await openSkins(LUNA);
  const [, rabbit] = entriesOf(skins);
  const arrows = () => [skins.btnLeft.active, skins.btnRight.active];
  expect([arrows(), rabbit!.red.active]).toEqual([[false, true], true]);
  // Moving on by arrow selects RABBIT but leaves its dot; only the tap below clears it.
  skins.onRight();
  expect([arrows(), rabbit!.red.active, rabbit!.select.active]).toEqual([[true, true], true, true]);
  tap(rabbit!.node);
  expect(rabbit!.red.active).toBe(false);
  // WITCH, the last of the three entries, is missing from the cardSkin map given to logIn, so its
  // source is shown.
  skins.onRight();
  expect([arrows(), skins.lbl_source.active]).toEqual([[true, false], true]);
});

test("of a hero that is still to be won, nothing can be put on", async () => {
  emptyScene();
  // The player gets the skin but not the hero it belongs to.
  const { CardID, ID } = tab.Data.SkinTable.at(-1)!;
  logIn({ cardSkin: new Map([[ID, 0]]) });
  const skins = await openSkins(CardID);
  // The first pass checks the hero's own look, the second the entry after it: owning a skin
  // doesn't help without the hero.
  for (let i = 0; i < 2; i++) {
    expect([skins.btn_equip.node.active, skins.already_receive.text]).toEqual([
      false,
      "未获得英雄",
    ]);
    skins.onRight();
  }
});

test("a skin that is a reward tells whose it is", async () => {
  emptyScene();
  logIn();
  const tip = (await openPopup("prefab/CardSkinTip", { showAction: false }))!;
  tip.setView(RABBIT);
  await run(0.1);
  expect(textOf(tip.node)).toContain("露娜专属皮肤");
  tip.stage.onHideUI();
  expect(textOf(tip.node)).not.toContain("拥有属性");
});
