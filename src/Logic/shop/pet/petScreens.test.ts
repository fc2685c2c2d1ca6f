/*
 * Drives the pet screens through taps and calls and checks what they show. The first two tests
 * play against ServerInside, so they can compare the screen with the player kept on the server;
 * later ones set up the player with logIn or openLobby, or call the effect and damage rules
 * directly. Screens answer over time, so run stands between an action and a check that depends on
 * it. Tests that need a fresh start call emptyScene first.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";
import { CheckPetInfoFromView } from "../ShopMainManager";
import { ShopToggle } from "../ShopToggle";
import { Decklayer_PetItem } from "./Decklayer_PetItem";
import { damageOfPets } from "./pet.rules";
import { petEffect } from "./petEffect";
import { ShopPetNodeItemScript } from "./ShopPetNodeItemScript";

const { CTI_PetFood } = proto.ConstItemID;
const { PetGetWay_Shop, PetGetWay_Season, PetGetWay_ArenaShop, PetGetWay_Activities } =
  tab.PetGetWay;
const { shop, decklayer, activity } = CheckPetInfoFromView;

beforeAll(prepareClient);

/**
 * Takes the first pet in table order with that way of getting it; the exclamation mark means the
 * tables must hold one.
 */
const petFrom = (way: tab.PetGetWay) => tab.Data.PetTable.find(({ GetWay }) => GetWay === way)!;

/**
 * Passes no purchase callback, unlike the entry in the shop.
 */
async function openDetail(pet: tab.PetTable, from: CheckPetInfoFromView) {
  const detail = (await openPopup("prefab/PetDetailViewNode", { showAction: false }))!;
  detail.setView(pet, from);
  await run(0.1);
  return detail;
}

test("a pet is bought once, fights and grows, on the real server", async () => {
  const player = await new ServerInside().logIn("keeper");
  const page = (await openPopup("prefab/ShopLayer", { showAction: false }))!;
  page.getInners();
  page.selectToggle(ShopToggle.tog3);
  await run(0.2);
  const pet = petFrom(PetGetWay_Shop);
  // The first entry belongs to the same pet as petFrom finds, because the shop list keeps the
  // order of the table.
  const entry = page.tog3Node.getBelow(ShopPetNodeItemScript)!;
  expect(textOf(entry.node)).toContain("¥ 12");
  // The label lies inside the cell, whose button opens the details.
  tap(entry.lbprice.node);
  await run(0.5);
  const offer = find("prefab_PetDetailViewNode");
  expect(textOf(offer)).toContain("购 买");
  tap("btnBuy");
  await run(1);
  expect(player.item(pet.ID)).toMatchObject({ count: 1, level: 1 });
  expect(textOf(entry.node)).toContain("已拥有");
  // A second purchase has to end at the ownership check, so the count below stays 1.
  entry.onBtnBuy();
  await run(0.5);
  expect(player.item(pet.ID)?.count).toBe(1);
  // The test never asks for this: Pets sends the request itself when items change and no pet is
  // fighting yet.
  expect(player.role.petUUId).toBe(player.item(pet.ID)?.id);

  emptyScene();
  // Enough for one level only: the step to level 2 costs 10 and leaves 5, while the next one costs
  // 20.
  player.add({ [CTI_PetFood]: 15 });
  await run(1);
  const detail = await openDetail(pet, decklayer);
  expect(textOf(detail.node)).toContain("等级 1");
  detail.onBtnUpgrade();
  // Follows at once without a run between, so it must be turned down with a tip, and the level
  // ends at 2, not 3.
  detail.onBtnUpgrade();
  await run(0.3);
  expect(textOf("BlackTips")).toBe("点击太频繁了");
  expect([player.item(pet.ID)?.level, detail.lblevel.text]).toEqual([2, "等级 2"]);
  expect([detail.lbCnt.text, detail.lbcost.text]).toEqual(["5", "20"]);
  // Lets enough time pass for the next click to be judged by the food, 5 against 20, and no longer
  // by its haste.
  await run(3);
  detail.onBtnUpgrade();
  await run(0.3);
  expect(textOf("BlackTips")).toBe("材料不足");
});

test("what a pet has become shows though the line broke before the answer", async () => {
  const server = new ServerInside();
  const player = await server.logIn("unlucky");
  const pet = petFrom(PetGetWay_Shop);
  // Food for more than one level, 10 and then 20, so an upgrade carried out twice would show up as
  // level 3.
  player.add({ [pet.ID]: 1, [CTI_PetFood]: 50 });
  await run(0.2);
  const page = (await openPopup("prefab/DeckLayer", { showAction: false }))!;
  page.tabs.choose(ToggleType.ToggleType_Pet);
  const detail = await openDetail(pet, decklayer);
  // Holds the answer back, so that the line can be cut after the request has left but before the
  // result is known.
  server.delay = 1;
  tap("btnUpgrade");
  await run(0.1);
  server.cut();
  await run(3);
  tap("btnReconnect");
  await run(5);
  // The server did carry out the upgrade, and both the open popup and the deck page behind it have
  // to catch up.
  expect(player.item(pet.ID)?.level).toBe(2);
  expect([detail.lblevel.text, detail.lbcost.text]).toEqual(["等级 2", "20"]);
  expect(textOf("node_pet_layer")).toContain("等级2");
});

const [shopPet, seasonPet, prize] = [PetGetWay_Shop, PetGetWay_Season, PetGetWay_Activities];

// After the title come the view it is opened from, the way to get the pet, its level with 0 for
// not owned, whether it fights, and the parts that must be visible.
test.each([
  ["to get, at home", decklayer, shopPet, 0, false, ["btnBuy"]],
  ["that fights", decklayer, shopPet, 3, true, ["btnUpgrade"]],
  ["that could fight", decklayer, seasonPet, 3, false, ["btnUse", "btnUpgrade"]],
  ["owned, in the shop", shop, shopPet, 3, false, ["btnConfirm"]],
  ["shown as a reward", activity, seasonPet, 0, false, []],
  ["to be won, at home", decklayer, prize, 0, false, ["lbSource"]],
  ["won, at home", decklayer, prize, 3, true, ["btnUpgrade"]],
  ["won, elsewhere", shop, prize, 3, false, ["lbSource"]],
] as const)("what can be done with a pet %s", async (_, from, way, level, fights, parts) => {
  emptyScene();
  const pet = petFrom(way);
  const items = level > 0 ? [{ staticId: pet.ID, level }] : [];
  // The id follows the pattern that logIn gives to items, so the pet counts as the fighting one;
  // otherwise no pet fights.
  logIn({ items, petUUId: fights ? `item-${pet.ID}` : "" });
  const detail = await openDetail(pet, from);
  const all = ["btnBuy", "btnUse", "btnUpgrade", "btnConfirm", "lbSource"] as const;
  // Compares the whole set, so a part too many fails as well; expected parts must be listed in the
  // order of all.
  expect(all.filter((part) => detail[part].node.active)).toEqual(parts);
});

test("at its top a pet promises no more, and elsewhere it shows as it begins", async () => {
  emptyScene();
  const pet = petFrom(PetGetWay_Shop);
  const top = tab.Data.PetLevelTable.length;
  logIn({ items: [{ staticId: pet.ID, level: top }] });
  const detail = await openDetail(pet, decklayer);
  const damage = () => [detail.lbValue0.text, detail.jiantou_1.active, detail.lbValue1.text];
  // No arrow and no second value, because there is no next level to compare with.
  expect(damage()).toEqual(["0.4%", false, ""]);
  expect([detail.lbUpgrade.text, detail.costNode.active]).toEqual(["确 定", false]);
  detail.setView(pet, shop);
  // The same owned pet, seen from the shop, is shown from 0% to its first 0.04% and not at the
  // player's level.
  expect(damage()).toEqual(["0%", true, "0.04%"]);
  detail.setView(pet, decklayer);
  // At the top this button only confirms, which closes the popup.
  detail.onBtnUpgrade();
  expect(detail.isClosing).toBe(true);
});

test("the way to a pet leads to where it can be had", async () => {
  const lobby = await openLobby();
  await run(1);
  // Follows the way from a pet's details and returns the name of the lobby page it ends on.
  const go = async (way: tab.PetGetWay) => {
    const detail = await openDetail(petFrom(way), decklayer);
    detail.onBtnBuy();
    await run(1.5);
    expect(detail.isClosing).toBe(true);
    return lobby.pageView.currentPage?.name;
  };
  expect(await go(PetGetWay_Shop)).toBe("ShopLayer");
  expect(find("ShopPetNode").worldBox().height).toBeGreaterThan(0);
  // The arena is closed here, so a tip appears and the page is still ShopLayer, as after the step
  // before.
  expect(await go(PetGetWay_ArenaShop)).toBe("ShopLayer");
  expect(textOf("BlackTips")).toBe("擂台赛未开启");
  expect(await go(PetGetWay_Season)).toBe("BattleLayer");
  expect(openedPopup("prefab/PointsReward")).not.toBeNull();
});

test("the deck page shows each pet where it belongs, with its own marks", async () => {
  const [first, second] = tab.Data.PetTable.map(({ ID }) => ID);
  const lobby = await openLobby({ items: [{ staticId: second }, { staticId: CTI_PetFood }] });
  const { tabs } = lobby.deck_script;
  lobby.navigation.onClickDeck();
  tabs.choose(ToggleType.ToggleType_Pet);
  await run(0.5);
  // For each cell in display order: the item's ID, whether the level shows, and whether the red
  // dot shows.
  const states = () =>
    find("node_pet_layer")
      .getAllBelow(Decklayer_PetItem)
      .map((item) => [item.icon.getItemId(), item.lbNode.active, item.itemRed.active]);
  // The second pet of the table comes first because it is owned; the first one follows among those
  // still to be had.
  expect(states().slice(0, 2)).toEqual([
    [second, true, false],
    [first, false, false],
  ]);
  // These items go straight into the client's inventory, without a server.
  const food = new proto.ItemData({ id: "food", staticId: CTI_PetFood, count: 10 });
  const pet = new proto.ItemData({ id: "pet", staticId: first, count: 1, level: 9 });
  Role.Instance.RoleItemAtrr.updataItem([food, pet]);
  tabs.choose(ToggleType.ToggleType_Card);
  tabs.choose(ToggleType.ToggleType_Pet);
  await run(0.5);
  // With both owned, table order returns. The 10 food pays for the second pet's next level but not
  // for that of the first, which is at level 9, so only the second is marked.
  expect(states().slice(0, 2)).toEqual([
    [first, true, false],
    [second, true, true],
  ]);
});

// With LevelUp at 1, 4 and 10, level 4 takes the second number of each list, level 5 still does,
// and level 10 takes the third.
test.each([
  [1001, "多v颗心\\n攻击+w%", 4, "多2颗心，攻击+30%"],
  [1001, "多v颗心\\n攻击+w%", 10, "多3颗心，攻击+40%"],
  [1006, "清场v次\\n多w颗心", 5, "清场7次，多2颗心"],
  [1001, "很可爱\\n很乖", 1, "很可爱，很乖"],
])("what pet %i with the text %s does at level %i", (ID, AttrDesc, level, text) => {
  // Columns not set here come from the first row through the prototype, and the table itself stays
  // unchanged. AddGold has to be empty in that row, or petEffect would pick it before AddHp.
  const pet = Object.assign(Object.create(tab.Data.PetTable[0]!), {
    ID,
    AttrDesc,
    LevelUp: [1, 4, 10],
    AddHp: [1, 2, 3],
    AttackUpPercent: [20, 30, 40],
    AllDeadMonster: [6, 7, 8],
  });
  expect(petEffect(pet, level)).toBe(text);
});

test("all pets strengthen the heroes, and the one that fights does more", () => {
  const fox = petFrom(PetGetWay_Season);
  const items = [{ staticId: fox.ID, level: 4 }, { staticId: petFrom(PetGetWay_Shop).ID }];
  // With no pet fighting, only the levels of both count; once the fox fights, its AttackUpPercent
  // adds 1, which makes 1.2.
  expect(damageOfPets(logIn({ items }))).toBeCloseTo(0.2);
  expect(damageOfPets(logIn({ items, petUUId: `item-${fox.ID}` }))).toBeCloseTo(1.2);
});
