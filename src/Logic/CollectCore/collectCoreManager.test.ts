/*
 * Checks which cores can grow, how cards are sorted, what the collection adds to critical hits,
 * and how answers from the server change the collecting progress. Before each test the tables are
 * filled, the scene is emptied and a connection is made; the test then logs in, which gives it a
 * fresh manager and the player's items. The imported collectCoreManager is a live binding, so
 * after each logIn it names the new account's manager. Answers are fed in through receive, and
 * their effects are read from the manager, the red dot, the events or the tip on screen.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { CardType, ItemQuality, OpenFunctionName, OpenFunctionType } from "@/Table/enums";
import { connect, prepareClient, receive } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { emptyScene, run, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { collectCoreManager, SortType_Quality } from "./collectCoreManager";

const { ItemQuality_White, ItemQuality_Golden } = ItemQuality;

/** Two white cards and a golden one; the first has two cores, listed backwards. */
const [LUNA, OTHER, GOLDEN] = [1, 2, 3];
const [FIRST_CORE, SECOND_CORE] = [101, 102];

beforeAll(prepareClient);
// Small tables with numbers that can be told apart. Card 4 is special and must not turn up in any
// list, and the cores are listed backwards so that getCores has to put them in order. The first
// place opens at card level 3, the second at 5.
beforeEach(() => {
  useRows({
    CardTable: [
      { ID: LUNA },
      { ID: OTHER },
      { ID: GOLDEN },
      { ID: 4, Type: CardType.CardType_Special },
    ],
    ItemTable: [
      { ID: LUNA },
      { ID: OTHER },
      { ID: GOLDEN, Quality: ItemQuality_Golden },
      { ID: 4 },
      { ID: FIRST_CORE },
      { ID: SECOND_CORE },
      { ID: 50 },
    ],
    CoreTable: [
      { ID: SECOND_CORE, CardID: LUNA, CoreIdx: 2 },
      { ID: FIRST_CORE, CardID: LUNA, CoreIdx: 1 },
    ],
    // From level 1 to 2 it takes two copies.
    CoreUpLevelTable: [{ Quality: ItemQuality_White, UnlockLevel: [3, 5], Count: [0, 2] }],
    CollectCoreStallTable: [
      { ID: 1, TotalExp: 10 },
      { ID: 2, TotalExp: 50 },
    ],
    QualityLevelCriticalAtkUpTable: [
      { Quality: ItemQuality_White, LevelCriticalAtkUp: [1, 2, 4] },
      { Quality: ItemQuality_Golden, LevelCriticalAtkUp: [10] },
    ],
    SkinTable: [
      { ID: 70, ObtainProperty: 5 },
      { ID: 71, ObtainProperty: 7 },
    ],
    BiochemicalTable: [{ ID: 50, CriticalDamage: 150 }],
    OpenFunctionLimitTable: [
      {
        FunctionName: OpenFunctionName.OpenFunctionName_CoreUpgrade,
        LimitType: OpenFunctionType.OpenFunctionType_SeasonScore,
        OpenCondition: 1000,
      },
    ],
  });
  emptyScene();
  connect();
});

// The number is the card's level. At level 4 the second place, which opens at 5, is still shut. An
// active core keeps one copy for itself: 2 leave 1, one short of the 2 that Count asks at level 1,
// and 3 are enough. At core level 2 Count has no entry, so even 99 copies don't help.
test.each<[string, number, Partial<proto.ItemData>[], boolean]>([
  ["held, in an open place", 3, [{ staticId: FIRST_CORE, count: 1 }], true],
  ["held, in a place that opens later", 4, [{ staticId: SECOND_CORE, count: 1 }], false],
  ["active, with a copy too few", 3, [{ staticId: FIRST_CORE, count: 2, active: true }], false],
  ["active, with enough copies", 3, [{ staticId: FIRST_CORE, count: 3, active: true }], true],
  ["at its top", 3, [{ staticId: FIRST_CORE, count: 99, active: true, level: 2 }], false],
  ["missing", 9, [], false],
])("a core that is %s: can it grow?", (_, level, cores, grows) => {
  // Just reaches the OpenCondition of 1000, so the feature is open.
  const rankData = { historyMaxScore: 1000 };
  logIn({ rankData, items: [{ staticId: LUNA, level }, ...cores] });
  expect(collectCoreManager.cardCoreCanUpgrade(LUNA)).toBe(grows);
  // Looks through all cards, but only LUNA has cores, so the answer must be the same.
  expect(collectCoreManager.checkUpGrade()).toBe(grows);
  // Without the card, or before the feature opens, there is nothing to be done.
  logIn({ rankData, items: cores });
  expect(collectCoreManager.checkUpGrade()).toBe(false);
  // Here the card is back and the score is left out, so that only the closed feature can stop it.
  logIn({ items: [{ staticId: LUNA, level }, ...cores] });
  expect(collectCoreManager.checkUpGrade()).toBe(false);
});

test("cards whose cores can grow stand apart, and the rarest come first", () => {
  logIn({ items: [{ staticId: LUNA, level: 3 }, { staticId: FIRST_CORE }] });
  const all = collectCoreManager.getCardByQuality(true);
  // GOLDEN comes before OTHER although the table lists it later, and LUNA is kept apart for its
  // inactive core, which one copy can activate.
  expect(collectCoreManager.sortArray(all)).toEqual({
    arr_upgrade: [LUNA],
    arr_normal: [GOLDEN, OTHER],
  });
  // Without a quality given, white is meant.
  expect(collectCoreManager.getCardByQuality(false)).toEqual([LUNA, OTHER]);
  expect(collectCoreManager.getCores(LUNA).map(({ ID }) => ID)).toEqual([FIRST_CORE, SECOND_CORE]);
  collectCoreManager.setShowQuality(ItemQuality_White);
  expect(collectCoreManager.showQuality).toBe(SortType_Quality.white);
  collectCoreManager.setShowQuality(ItemQuality_Golden);
  expect(collectCoreManager.showQuality).toBe(SortType_Quality.golden);
});

test("cards, skins and technology make critical hits stronger", () => {
  const cards = [
    { staticId: LUNA, level: 2 },
    { staticId: OTHER, level: 9 },
    { staticId: GOLDEN, level: 2 ** 31 - 1 },
  ];
  logIn({
    items: [...cards, { staticId: 50, level: 3 }],
    cardSkin: new Map([
      [70, 0],
      [71, 1],
    ]),
  });
  // The value of level 3 alone, the third entry, not the sum up to it.
  expect(collectCoreManager.getCriticalAtkUpByCardIDAndLevel(LUNA, 3)).toBe(4);
  // LUNA at level 2 adds 1 + 2. OTHER at level 9 adds its whole list, 7, since there are just
  // three entries. GOLDEN adds its single 10, however huge its level. Together that is 20.
  expect(collectCoreManager.getAllCardCriticalAtkUp()).toBe(1 + 2 + (1 + 2 + 4) + 10);
  // Both skins count, 5 + 7, whether their map value is 0 or 1, because only the keys are passed
  // on.
  expect(collectCoreManager.getAllCardSkinAtkUp()).toEqual({ critical: 12 });
  // Level 3 times 150 is 450, and a hundredth of that is 4.5.
  expect(collectCoreManager.getAllBiochemAtkUp()).toBe(4.5);
});

test("collecting makes progress, until a core can be chosen", () => {
  logIn();
  const events = noteEvents(
    LOCAL_MESSAGE.LocalMsg_CollectCore_Refresh_List,
    LOCAL_MESSAGE.LocalMsg_CollectCore_Progress_Change,
  );
  const isDue = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.CollectCore_Red);
  // Tries both sides of the limits 10 and 50: reaching a limit exactly is enough for its level,
  // and 49 still belongs to the first.
  const levels = [9, 10, 49, 50].map((exp) => {
    receive(Ptl.CollectCoreInfoRsp, { exp, selectProgress: 99 });
    return [collectCoreManager.getCoreLvByExp(), collectCoreManager.isMaxLv()];
  });
  expect(levels).toEqual([
    [0, false],
    [1, false],
    [1, false],
    [2, true],
  ]);
  // A progress of 99 is one short; the 100 received next makes a choice due.
  expect(isDue()).toBe(false);

  // Drops what the four answers above caused, so that the list below holds the events of one draw
  // only.
  events.length = 0;
  receive(Ptl.CollectCoreRsp, { exp: 60, selectProgress: 100 });
  expect([collectCoreManager.getExp(), isDue()]).toEqual([60, true]);
  expect(events).toEqual([
    "LocalMsg_CollectCore_Refresh_List",
    "LocalMsg_CollectCore_Progress_Change",
  ]);

  // Another account must not inherit the progress or the red dot.
  logIn({ id: "somebody else" });
  expect([collectCoreManager.getExp(), isDue()]).toEqual([0, false]);
});

// Each kind of request with a result that refuses it, and the tip that belongs to it.
test.each([
  [Ptl.CollectCoreRsp, proto.Msg_CollectCoreRsp.ErrorCode.Failed, "核心收集失败，请稍后再试"],
  [Ptl.CoreLevelUpRsp, proto.Msg_CoreLevelUpRsp.ErrorCode.NotEnoughPiece, "核心数量不足"],
  [Ptl.CoreActiveRsp, proto.Msg_CoreActiveRsp.ErrorCode.Failed, "操作失败，请稍后再试"],
  [Ptl.SelectCoreRsp, proto.Msg_SelectCoreRsp.ErrorCode.Failed, "自选核心错误"],
] as const)("a refusal (%i) is told and changes nothing", async (id, result, tip) => {
  logIn();
  // Numbers other than 0, so that a refusal which reset the progress would show.
  receive(Ptl.CollectCoreInfoRsp, { exp: 5, selectProgress: 7 });
  receive(id, { result });
  // The tip isn't on the stage at once, so pending work has to run before its text is read.
  await run();
  expect(textOf("BlackTips")).toBe(tip);
  expect(collectCoreManager).toMatchObject({ exp: 5, selectProgress: 7 });
});
