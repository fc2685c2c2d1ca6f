/*
 * Checks technologies from the summon to the last star, through screens, red dots and the rules.
 * Some tests log a player in to ServerInside and play against its answers; others fill the client
 * with made-up data and look at what is shown. The steps within a test build on each other, and
 * the calls to run give messages and screens time to arrive.
 */
import { beforeAll, expect, test } from "vitest";
import { Button, Prefab, runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { BioChemSummonCardLayer } from "@/Logic/SummonCard/BioChemSummonCardLayer";
import { SummonPageTog, summonCardManager } from "@/Logic/SummonCard/SummonCardManager";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { LoadResAsync } from "@/Logic/Utils/GameUtils/resources";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap, tapInHaste, textOf } from "@/testing/stage";
import { BiochemTechSmallItem } from "./BiochemTechSmallItem";
import { technologyBonus } from "./technology.rules";
import { technologyTab } from "./technologyTab.part";

const { CTI_BiochemicalLvUpItem, CTI_SummonBiochemical, CTI_Gold } = proto.ConstItemID;
const [SERUM, HOURGLASS] = [50001, 50007];
const rankData = { score: 1500, historyMaxScore: 1500 };

// The client is prepared once for the file; the tests then share it, which is why some start with
// emptyScene.
beforeAll(prepareClient);

const rowOf = (id: number) => tab.Data.BiochemicalTable.find(({ ID }) => ID === id)!;
/**
 * This is the shared dot that updateBiochemTechRed sets, not the dot of a single tile.
 */
const isLit = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.BiochemRed);

test("summoned technologies are new until the player looks at them", async () => {
  const player = await new ServerInside().logIn("summoner");
  player.role.rankData.historyMaxScore = 1500;
  Object.assign(Role.Instance.RoleData.rankData, rankData);
  // Nineteen pay for one summon of ten and leave 9: enough for a single summon, too few for
  // another ten.
  player.add({ [CTI_SummonBiochemical]: 19 });
  await run(0.1);
  summonCardManager.setPageType(SummonPageTog.BiochemCard);
  const layer = (await LoadResAsync("prefab/SummonCardLayer", Prefab))!.instantiate();
  runningScene()!.addChild(layer.node);
  await run(0.5);
  const page = layer.node.getBelow(BioChemSummonCardLayer)!;
  // Both summons can be paid, so both buttons have a dot; the shared one is dark, as no technology
  // has come yet.
  expect([page.red_one.active, page.red_ten.active, isLit()]).toEqual([true, true, false]);

  // The second press comes before the answer.
  page.onSummonTen();
  page.onSummonTen();
  await run(3);
  const result = openedPopup("prefab/SummonCardDiamondResult")!;
  expect(textOf(result.node)).toContain("继续召唤");
  const dots = [page.red_one.active, page.red_ten.active];
  // The total of 9 also shows that two presses cost just one summon.
  expect([page.lblTotal.text, ...dots, isLit()]).toEqual(["9", true, false, true]);
  // Another ten can't be paid with 9, so the tip about missing crystals has to come up.
  tap(result.btn_again);
  await run(0.5);
  expect(textOf("prefab_ConfirmTips")).toContain("能源晶石不足");

  // Nor can any of them grow.
  Role.Instance.RoleData.gold = 0;
  emptyScene();
  const list = technologyTab(runningScene()!);
  list.show();
  await run();
  const tiles = list.node.getAllBelow(BiochemTechSmallItem);
  const isNew = (tile: BiochemTechSmallItem) => tile.red.active;
  const found = tiles.filter(isNew);
  // How many technologies a summon brings isn't fixed, so the test asks for at least one.
  expect(found.length).toBeGreaterThan(0);
  // All that the player owns came from this summon and is new, so the lit tiles must match the
  // count in the heading.
  expect(list.lblTech.text).toBe(`开发科技：${found.length}/10`);
  for (const tile of found) await tile.onClick();
  // The last tap clears the shared dot as well, since every new mark pushes the update on its way
  // to seen.
  expect([tiles.some(isNew), isLit()]).toEqual([false, false]);
});

test("a technology grows by levels up to its next star, on the real server", async () => {
  const server = new ServerInside();
  const player = await server.logIn("inventor");
  player.role.rankData.historyMaxScore = 1500;
  Object.assign(Role.Instance.RoleData.rankData, rankData);
  player.add({ [SERUM]: 3, [CTI_BiochemicalLvUpItem]: 100, [CTI_Gold]: 5000 });
  player.item(SERUM)!.level = 3;
  player.updateItems(player.item(SERUM)!);
  await run(0.1);
  const list = technologyTab(runningScene()!);
  list.show();
  await run();
  const [tile] = list.node.getAllBelow(BiochemTechSmallItem);
  await tile!.onClick();
  await run(0.5);
  const page = openedPopup("prefab/BiochemTech")!;
  const shown = () => [page.lbl_name.text, page.lbl_bonus.text, page.lbl_condition.text];
  // The bonus grows by 0.05 a level here: 0.15 at level 3, 0.2 at 4 and 0.25 at 5.
  expect([...shown(), page.redUp.node.active]).toEqual(["强化血清 3级", "0.15%", "", true]);
  const raise = page.upCosts.node.getBelow(Button)!.node;
  // Two hasty taps must raise the level once, from 3 to 4, and not to 5.
  for (let taps = 0; taps < 2; taps++) {
    tapInHaste(raise);
    await run(0.1);
  }
  await run(0.5);
  expect([...shown(), tile!.lbl_level.text]).toEqual(["强化血清 4级", "0.2%", "", "4"]);
  // The player turns to the stars before the answer comes.
  server.delay = 1;
  // With the answer a second late, the level rises to 5 while the star tab is in front.
  page.onBtnUp();
  tap(page.togStar.node);
  await run(1.5);
  server.delay = 0;
  // The late answer must leave the star tab as it is: no condition, and its costs in view.
  expect([page.lbl_condition.text, page.starCosts.node.active]).toEqual(["", true]);
  tap(page.togUp.node);
  // The first star asks for level 5, so at level 5 the star has to come before level 6.
  expect(shown()).toEqual(["强化血清 5级", "0.25%", "需要提升星级到1星"]);
  expect(page.upCosts.node.active).toBe(false);

  tap(page.togStar.node);
  // Of three copies one is the technology itself, which leaves two for a star that takes two.
  expect(textOf(page.starCosts.node)).toContain("2/2");
  page.onBtnStar();
  await run(0.5);
  // The star used up both spare copies, so the count falls from 3 to 1.
  expect(player.item(SERUM)).toMatchObject({ level: 5, star: 1, count: 1 });
  expect(tile!.stars.filter(({ active }) => active)).toHaveLength(1);
  expect(page.lbl_condition.text).toBe("需要提升等级到10级");
});

/**
 * Each row holds a name, the item's fields or null if it isn't owned, then the condition on the
 * level tab and on the star tab.
 */
const shownAs: [string, Partial<proto.ItemData> | null, string, string][] = [
  ["missing", null, "", ""],
  ["below its next star's level", { level: 4 }, "", "需要提升等级到5级"],
  ["at its next star's level", { level: 5 }, "需要提升星级到1星", ""],
  ["with all stars", { level: 26, star: 5 }, "", "已满星"],
  ["at its last level", { level: 30, star: 5 }, "已满级", "已满星"],
];
test.each(shownAs)("what can be done with a technology that is %s", async (_, item, up, star) => {
  emptyScene();
  const { items } = logIn({ items: item ? [{ staticId: SERUM, ...item }] : [] });
  const page = (await openPopup("prefab/BiochemTech"))!;
  const owned = items.find(({ staticId }) => staticId === SERUM);
  page.initData(rowOf(SERUM), owned);
  const state = ({ node }: typeof page.upCosts) => [page.lbl_condition.text, node.active];
  // Costs are shown just when the technology is owned and no condition stands in the way.
  expect(state(page.upCosts)).toEqual([up, item !== null && up === ""]);
  page.onStarTog();
  expect(state(page.starCosts)).toEqual([star, item !== null && star === ""]);
  expect(page.btn_get.node.active).toBe(item === null);
  // A technology with no stars, or one that is missing, has all five locks; one with five stars
  // has none.
  expect(page.locks.filter(({ active }) => active)).toHaveLength(5 - (item?.star ?? 0));
});

test("who lacks something is shown the way to it", async () => {
  connect();
  const lobby = await openLobby({ rankData, gold: 0, items: [{ staticId: SERUM, level: 5 }] });
  await run(1);
  const open = async (id: number) => {
    const page = (await openPopup("prefab/BiochemTech"))!;
    page.initData(rowOf(id), Role.Instance.RoleItemAtrr.getItemByStaticID(id));
    return page;
  };
  const page = await open(SERUM);
  page.onStarTog();
  // Level 5 is enough for the first star, so it is the missing copies that raise the question.
  page.onBtnStar();
  await run(0.5);
  const question = openedPopup("prefab/SummonDiamondConfirmTip")!;
  expect(question.lbl_tip1.text).toBe("强化血清不足，前往获取？");
  question.onClickConfirm();
  await run(1);
  // Going to the summons has to close the popup too.
  expect(page.valid).toBe(false);
  const summons = lobby.node.getBelow(BioChemSummonCardLayer)!;
  const shown = () => [lobby.pageView.currentPage?.name, summons.node.active];
  expect(shown()).toEqual(["SummonCardLayer", true]);

  // Back to the deck first, or the next check would pass without goGet doing anything.
  lobby.navigation.onClickDeck();
  await run(1);
  (await open(HOURGLASS)).goGet();
  await run(1);
  expect(shown()).toEqual(["SummonCardLayer", true]);
  summons.onSummonOne();
  await run(0.5);
  openedPopup("prefab/ConfirmTips")!.onClickConfirm();
  await run(1);
  // The player has no summon items either, so confirming the tip leads on to the shop.
  expect(lobby.pageView.currentPage?.name).toBe("ShopLayer");
});

test("technologies add up by what they do", () => {
  const { BiochemicalType_AtkAdd, BiochemicalType_CritAdd } = tab.BiochemicalType;
  // Level 1 with five stars shows that the bonus is read by stars alone.
  const items = [SERUM, HOURGLASS].map((staticId) => ({ staticId, level: 1, star: 5 }));
  // The hourglass is of another kind, so the sum holds just the serum's value.
  expect(technologyBonus(items, BiochemicalType_AtkAdd)).toBe(rowOf(SERUM).Value[5]);
  expect(technologyBonus(items, BiochemicalType_CritAdd)).toBe(0);
});
