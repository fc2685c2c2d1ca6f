import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ItemQuality } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { HeroIllustrateItem_new } from "./HeroIllustrateItem_new";
import { heroIllustrateManager as manager } from "./HeroIllustrateManager";
import { RedNodeType } from "./RedNode";

const { none, kz_jiantou, jfjl_new_card, reddot } = RedNodeType;
const { HeroIllustrate_Red, HeroIllustrate_NewItem_Red } = RedDotType;

beforeAll(prepareClient);

/** Levels 1 and 3 pay; leaving a level takes two copies and 100 gold. */
const entry = (ID: number, RankScore: number, ...CardIds: number[]) => ({
  ID,
  RankScore,
  CardIds,
  CardLv: [1, 3],
  CardLvRewardID: [1, 1],
  CardLvRewardType: [0, 0],
  CardLvRewardCount: [10, 10],
});

beforeEach(() => {
  emptyScene();
  useRows({
    HeroIllustrateTable: [entry(1, 0, 11010, 11020), entry(2, 100, 11000, 11001)],
    CardUpLevelTable: [
      {
        Quality: ItemQuality.ItemQuality_White,
        CountList: [0, 2, 2, 2, 2],
        GoldCountList: [0, 100, 100, 100, 100],
      },
    ],
  });
});

const entries = () => tab.Data.HeroIllustrateTable;

/** Levels and copies of the first entry's heroes. */
function grow(levels: readonly number[], copies: readonly number[], gold = 100): void {
  const items = [11010, 11020].map((staticId, i) => ({
    staticId,
    level: levels[i],
    count: 1 + copies[i]!,
  }));
  logIn({ gold, items, rankData: { historyMaxScore: 99 } });
  manager.baseData = null;
}

const claimed = (...rewardLvs: number[]) =>
  new proto.Msg_HeroIllustrateInfoRsp({
    rewardIllustrates: [new proto.HeroIllustrateInfo({ id: 1, rewardLvs })],
  });

test.each([
  ["a level that pays", [1, 2], [0, 0], [], reddot],
  ["nothing once it has paid", [1, 2], [0, 0], [1], none],
  ["the next level that pays", [3, 3], [0, 0], [1], reddot],
  ["a hero that holds the others up", [1, 2], [2, 0], [1], kz_jiantou],
  ["nothing if another holds them up, too", [2, 2], [2, 0], [1], none],
  ["both, if both can grow", [2, 2], [2, 2], [1], kz_jiantou],
])("an entry shows %s", (_, levels, copies, taken, sign) => {
  grow(levels, copies);
  manager.baseData = claimed(...taken);
  expect(manager.isRed(entries()[0]!)).toBe(sign);
});

test("without the gold nobody grows, and a missing hero keeps an entry silent", () => {
  grow([1, 2], [2, 0], 99);
  manager.baseData = claimed(1);
  expect(manager.isRed(entries()[0]!)).toBe(none);
  expect(manager.isRed(entries()[1]!)).toBe(none);
});

test("what a fight has opened is new until it is opened", async () => {
  grow([1, 1], [0, 0]);
  manager.baseData = claimed(1);
  manager.setDefaultOldArr();
  const dots = ReddotManager.getInstance();
  const check = () => {
    manager.checkNewItem();
    return dots.GetRedDotVisible(HeroIllustrate_NewItem_Red);
  };
  Net.pushLoaclMessage(LOCAL_MESSAGE.SceneLoaded, "LoadingScene");
  expect(check()).toBe(false);
  Role.Instance.RoleData.rankData.historyMaxScore = 100;
  Net.pushLoaclMessage(LOCAL_MESSAGE.SceneLoaded, "LoadingScene");
  expect([check(), manager.isRed(entries()[1]!), manager.sortArr()]).toEqual([
    true,
    jfjl_new_card,
    1,
  ]);

  const view = (await openPopup("prefab/HeroIllustrateViewNode"))!;
  await run(1);
  expect(dots.GetRedDotVisible(HeroIllustrate_NewItem_Red)).toBe(false);
  const cell = view.node.getAllBelow(HeroIllustrateItem_new)[1]!;
  expect(cell.redNode.jfjl_new_card.active).toBe(true);
  await cell.onClick();
  expect(cell.redNode.jfjl_new_card.active).toBe(false);
  expect(cell.yxtj_xuanchuan_di.active).toBe(false);
});

test("an arrow that the player has seen stays in the list and leaves the lobby", async () => {
  grow([1, 2], [2, 0]);
  manager.baseData = claimed(1);
  manager.setRed();
  const isRed = () => ReddotManager.getInstance().GetRedDotVisible(HeroIllustrate_Red);
  expect(isRed()).toBe(true);
  const view = (await openPopup("prefab/HeroIllustrateViewNode"))!;
  await run(0.5);
  const [cell] = view.node.getAllBelow(HeroIllustrateItem_new);
  view.hide();
  expect(isRed()).toBe(false);
  expect(cell!.redNode.kz_jiantou.active).toBe(true);
});

test("the details follow from one entry to another, and tell levels as the cards do", async () => {
  useRows({
    HeroIllustrateTable: [
      entry(1, 0, 14040, 14090, 14130),
      { ...entry(2, 0, 11010), CardLv: [2], CardLvRewardID: [1], CardLvRewardCount: [10] },
    ],
  });
  logIn({ items: [14040, 14090, 14130].map((staticId) => ({ staticId, level: 1 })) });
  const details = (await openPopup("prefab/HeroIllustrateItem"))!;
  const shown = () => [
    details.playCardNode.children.filter(({ active }) => active).length,
    details.rewardItems.filter(({ node }) => node.active).map(({ lblevel }) => lblevel.text),
  ];
  details.setView(entries()[0]!);
  expect(shown()).toEqual([3, ["9级", "11级"]]);
  details.setView(entries()[1]!);
  expect(shown()).toEqual([1, ["2级"]]);
});
