/*
 * Tests cores from the draw to their effect on a card. Two tests play against `ServerInside`,
 * others log in a made-up player and read the texts on the screens, and the last ones call the
 * rules directly. Time passes only through `run`, so an expectation about an answer or a motion
 * has to follow a long enough `run`.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap, tapInHaste, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { CoreUpgradeItemType } from "./CoreUpgradeListItem";
import { collectCoreManager } from "./collectCoreManager";
import { coreBonus, coreEffect } from "./core.rules";
import { drawRates } from "./drawRates";
import { RecommendDeckLayer } from "./RecommendDeckLayer";

const { CTI_YuanShi } = proto.ConstItemID;
const { BuffType_PassiveAtkUp, BuffType_PassiveCriticalRate } = tab.BuffType;
const LUNA = 11010;
const CORE = 110101;

beforeAll(prepareClient);

/**
 * Looks the row up at each call, so it also finds rows that `useRows` has just put in.
 */
const rowOf = (id: number) => tab.Data.CoreTableByID.getValue(id)!;

test("from the draw to a core that works and grows, on the real server", async () => {
  const server = new ServerInside();
  const player = await server.logIn("collector");
  player.role.rankData.historyMaxScore = 1000;
  Role.Instance.RoleCup = 1000;
  // Enough for one draw of ten but not for two: 110 - 100 leaves the 10 expected below.
  player.add({ [CTI_YuanShi]: 110 });
  await run(0.1);

  const room = (await openPopup("prefab/CollectCoreViewNode"))!;
  await run(0.5);
  expect([room.lbyuanshi.text, room.lblv.text]).toEqual(["110", "1级"]);
  tap("btn_right");
  await run(0.5);
  // Comes while the first draw is still under way, so it has to end in a tip and cost nothing.
  tap("btn_right");
  await run(0.2);
  expect(textOf("BlackTips")).toBe("请稍等");
  // Counts the word for cores in the list's text; the number grows as the draws land one by one.
  const thrown = () => textOf(room.scroll_view.node).match(/核心/g)?.length ?? 0;
  // Stops with the list partly filled, so that the request below falls into the middle of the
  // show.
  while (thrown() < 3) await run(0.1);
  // As at midnight.
  collectCoreManager.req_Msg_CollectCoreInfoReq();
  await run(3);
  // The refresh in between may neither drop draws nor repeat them.
  expect([thrown(), room.lbyuanshi.text]).toEqual([10, "10"]);
  tap("btn_right");
  await run(0.3);
  expect(textOf("prefab_ConfirmTips")).toContain("源石不足，前往获取？");

  emptyScene();
  player.item(LUNA)!.level = 7;
  // The level was changed in place on the server's item, so the client has to be told.
  player.updateItems(player.item(LUNA)!);
  player.add({ [CORE]: 3, [proto.ConstItemID.CTI_Gold]: 1000 });
  await run(0.1);
  // A copy, because the count is compared after the server has worked on the item.
  const before = { ...player.item(CORE)! };
  const view = (await openPopup("prefab/CoreUpGradeViewNode"))!;
  view.setView(rowOf(CORE), 7, true);
  await run(0.5);
  tap("btn_active");
  await run(0.5);
  expect([view.icon.lbl_name.text, view.lbl_value.text]).toEqual(["1级", "0.2"]);
  // Two hasty taps must raise the core once, to level 2 and not 3. The value doubles from 0.2 to
  // 0.4, and of three copies one remains.
  for (let taps = 0; taps < 2; taps++) {
    tapInHaste("btn_uplv");
    await run(0.1);
  }
  await run(0.5);
  expect([view.icon.lbl_name.text, view.lbl_value.text]).toEqual(["2级", "0.4"]);
  expect(player.item(CORE)!.count).toBe(before.count - 2);
  tap("btn_get");
  await run(0.5);
  expect(textOf("prefab_CollectCoreViewNode")).toContain("可消耗源石");
});

test("what was drawn shows though the room closes before the answer", async () => {
  const server = new ServerInside();
  const player = await server.logIn("hurried");
  player.role.rankData.historyMaxScore = 1000;
  Role.Instance.RoleCup = 1000;
  player.add({ [CTI_YuanShi]: 110 });
  await run(0.1);
  const room = (await openPopup("prefab/CollectCoreViewNode"))!;
  await run(0.5);
  // Holds the answer back, so that the room is hidden before the draws arrive.
  server.delay = 1;
  tap("btn_right");
  tap("btn_right");
  room.hide();
  await run(4);
  // With the room closed, the listener in `messages.ts` takes its other branch and shows the draws
  // as rewards.
  expect(openedPopup("prefab/PullCardResult")).not.toBeNull();
  expect(player.item(CTI_YuanShi)?.count).toBe(10);
});

// Each row gives the core's item, the card's level and the texts expected. Of three held, the
// active core at level 1 shows "2/2", one less than the count, while the one at its top shows the
// plain 3.
test.each<[string, Partial<proto.ItemData>, number, string[]]>([
  ["held, its place still closed", { count: 2 }, 6, ["2", "英雄等级7"]],
  ["held, not active", { count: 1 }, 7, ["1/1"]],
  ["active", { count: 3, active: true }, 7, ["2/2", "1级"]],
  ["at its top", { count: 3, active: true, level: 5 }, 7, ["3", "5级"]],
])("a place shows a core that is %s", async (_, core, cardLevel, texts) => {
  emptyScene();
  logIn({
    items: [
      { staticId: LUNA, level: cardLevel },
      { staticId: CORE, ...core },
    ],
  });
  const view = (await openPopup("prefab/CoreUpGradeViewNode"))!;
  view.setView(rowOf(CORE), cardLevel, true);
  await run();
  const shown = textOf(view.icon.node).split("\n");
  // Sorted on both sides, since the order of the labels in the tree doesn't matter here.
  expect(shown.toSorted()).toEqual(texts.toSorted());
});

test("where a core can't be raised, one that does nothing yet isn't shown at a level", async () => {
  emptyScene();
  logIn({ rankData: { historyMaxScore: 1000 }, items: [{ staticId: LUNA, level: 7 }] });
  const page = (await openPopup("prefab/CardDetail", { showAction: false }))!;
  page.setCardData(`item-${LUNA}`);
  page.showSelfCores(false);
  await run();
  tap(page.cores[0]!.button.node);
  await run(0.5);
  // The player holds no core at all. `coreEffect` counts level 0 as 1 for the value, but the name
  // must not claim that level.
  expect(openedPopup("prefab/CoreUpGradeViewNode")!.icon.lbl_name.text).toBe("未激活");
});

test("the deck page sorts cards by what their cores can do, and a core leads to its card", async () => {
  const [IRON, EVE, ALPHA] = [11000, 13040, 14170];
  const rankData = { score: 1200, historyMaxScore: 1200 };
  const lobby = await openLobby({
    rankData,
    items: [
      { staticId: IRON, level: 12 },
      { staticId: LUNA, level: 7 },
      { staticId: CORE },
      { staticId: ALPHA },
      { staticId: EVE, level: 3 },
    ],
  });
  await run(1);
  const { tabs } = lobby.deck_script;
  const layer = tabs.contents[1]!.node.getBelow(RecommendDeckLayer)!;
  // From the home page, then from the deck page itself.
  for (let i = 0; i < 2; i++) {
    // Leaves the tab each time, so that `onJump` really has to bring it back.
    tabs.switchToggle(0);
    const info = (await openPopup("prefab/CoreInfoViewNode"))!;
    info.setView(CORE);
    info.onJump();
    await run(2.5);
    expect([info.valid, layer.node.activeInTree]).toEqual([false, true]);
  }
  expect(layer.buttonLabel.text).toBe("普通");
  expect(layer.list_view.IsCellVisible(1)).toBe(true);

  // Reads the first four cells as pairs of card and type; a cell without data becomes a pair of
  // zeros.
  const order = () =>
    [0, 1, 2, 3].flatMap((i) => {
      const { cardID = 0, itemType = 0 } = layer.getCellData(i) ?? {};
      return [[cardID, itemType]];
    });
  const { comon, First_Devil, First_Own } = CoreUpgradeItemType;
  // The lord first; then Luna, whose core waits to be activated.
  expect(order().slice(0, 3)).toEqual([
    [20001, First_Devil],
    [LUNA, First_Own],
    [IRON, comon],
  ]);
  layer.onBtnLevel();
  // A core that waits for activation outweighs the card's level: `LUNA` at 7 keeps her place
  // before `IRON` at 12 when the order by level is turned.
  expect(order()[1]).toEqual([LUNA, First_Own]);
  // Five presses go once round the filter, from 普通 back to 普通.
  const names = Array.from({ length: 5 }, () => {
    layer.onBtn();
    return layer.buttonLabel.text;
  });
  expect(names).toEqual(["全部", "传说", "史诗", "稀有", "普通"]);
});

test("cores add to what their card can do, each by its level", () => {
  useRows();
  // The first place gives 3 * 0.2 = 0.6. The second is inactive and adds nothing; the third raises
  // the other attribute, by 0.1.
  expect(coreBonus(LUNA, [3, 0, 1], BuffType_PassiveAtkUp)).toBeCloseTo(0.6);
  expect(coreBonus(LUNA, [3, 0, 1], BuffType_PassiveCriticalRate)).toBeCloseTo(0.1);
  expect(coreBonus(LUNA, [], BuffType_PassiveAtkUp)).toBe(0);

  // The card names a skill, so the step is taken from the skill's row. The core's place is 2,
  // which picks -500, used without its sign.
  useRows({
    CardTable: [{ ID: 1, CoreMineEnemyHpDecID: 1031 }],
    CoreTable: [{ ID: 11, CardID: 1, CoreIdx: 2 }],
    SkillLvUpTable: [{ ID: 1031, CoreDelta: [-100, -500, -700] }],
  });
  // One that isn't active yet shows its first level.
  const values = [0, 1, 2].map((level) => coreEffect(rowOf(11), level)?.value);
  expect(values).toEqual([500, 500, 1000]);
});

// Blue and violet are rounded down, golden up, and white takes the rest: three equal weights give
// 33.33 twice and leave 33.34 for white.
test.each([
  [
    [1, 1, 1, 0],
    ["33.34", "33.33", "33.33", "0"],
  ],
  [
    [0, 0, 0, 3],
    ["0.00", "0", "0", "100"],
  ],
  [
    [93, 0, 0, 7],
    ["93.00", "0", "0", "7"],
  ],
])("the rates of %j make a hundred", (weights, rates) => {
  expect(drawRates(weights)).toEqual(rates);
});
