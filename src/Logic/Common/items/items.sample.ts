/*
 * Puts reward icons, and the rows, badges and bubbles built around them, into a scene so that
 * their looks can be compared. The default export maps a sample's name to a function that fills
 * the scene it is handed or opens a pop-up. Where many states of one icon are shown, a record
 * pairs the name of a state with a callback, and a loop creates the icon, fills it and labels it
 * with that name. Samples that need a player call `logIn` before they create anything, so that the
 * player's data is in place when the views are filled.
 */
import type { Samples } from "@/dev/samples";
import { type Node, runningScene } from "@/engine";
import { commonItem, picture, simpleItem } from "@/kit";
import { starsNode } from "@/kit/starsNode";
import { Role } from "@/Logic/Common/account/Role";
import { KNIFE_THROWING } from "@/Logic/Common/portraits/CommonRankItem";
import { commonRankItem } from "@/Logic/Common/portraits/CommonRankItem.part";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { rewardPfb } from "@/Logic/QuestionnaireSurvey/RewardPfb.part";
import { SeasonGiftGroup, SeasonUnlockCardGroup } from "@/Logic/Season/SeasonItemRow";
import { seasonItemRow } from "@/Logic/Season/SeasonItemRow.part";
import { seasonRewardItem } from "@/Logic/Season/SeasonRewardItem.part";
import { getServerUtcTime, openPopup, showItemTips } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { lendTitleBadges } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { boxBubble } from "./boxBubble.part";
import { boxShowNode, cardQualityCount, qualityItem } from "./boxes.part";
import type { CommonItem } from "./CommonItem";
import type { SimpleItem } from "./SimpleItem";

const { RewardType } = tab;
const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } =
  tab.ItemQuality;
const qualities = [ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden];

/**
 * The count falls back to 1, which is what `box` and `choice` below carry.
 */
const reward = (rewardType: tab.RewardType, rewardId: number, rewardCount = 1) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });

const gold = reward(RewardType.RewardType_ItemType, 1, 12500);
const box = reward(RewardType.RewardType_BoxType, 3);
const choice = reward(RewardType.RewardType_SelectCardBySelf, 0);

/** In rows of four. */
const placeInRow = (i: number) => ({ x: 92 + (i % 4) * 152, y: 1040 - Math.floor(i / 4) * 172 });

/** One item a state, each with the name of the state. */
function showStates(scene: Node, states: Readonly<Record<string, (item: SimpleItem) => void>>) {
  // The index follows the order in which the states are written, since none of the names is a bare
  // whole number, which an object would move to the front. The sixth state has i = 5 and lands in
  // the second column and row, at x = 92 + 152 = 244 and y = 1040 - 172 = 868.
  for (const [i, [name, put]] of Object.entries(states).entries()) {
    // The frame hangs on the name of the state: "golden choice" contains "gold" and gets it.
    // Renaming a state can therefore change its looks.
    const item = simpleItem(scene, { ...placeInRow(i), goldFrame: name.includes("gold") });
    // Gold and the name go in first and the state's callback last, so that a callback can hide the
    // name again or put a box in place of the gold.
    item.setView(gold);
    item.setSpecialName(name);
    put(item);
  }
}

export default {
  marks: (scene) =>
    showStates(scene, {
      // Changes nothing, to have the bare icon next to the marked ones.
      plain: () => {},
      "can be received": (item) => item.setCanReceiveVisible(true),
      received: (item) => item.setAleadyGetVisible(true),
      locked: (item) => item.setLockVisible(true),
      selected: (item) => item.setCanSelect(true),
      new: (item) => item.setNewFlagVisible(true),
      ticked: (item) => item.addRightMarkVisible(),
      grey: (item) => item.setGray(true),
      "opposing card": (item) => item.setEnemyView(11010, 7),
      "without a name": (item) => item.setNameVisible(false),
    }),
  "boxes and choices": (scene) => {
    logIn();
    const states: Record<string, (item: SimpleItem) => void> = {
      box: (item) => item.setView(box),
      "plain box": (item) => item.setView(box, true),
      "golden choice": (item) => item.setView(choice),
    };
    // Adds a box and a choice for each of the four qualities. With the three states above that
    // makes eleven, and the last, i = 10, lands at x = 396 and y = 696.
    for (const quality of qualities) {
      // The quality is the third argument, so the flag before it has to be spelled out as false.
      states[`box ${quality}`] = (item) => item.setView(box, false, quality);
      states[`choice ${quality}`] = (item) => item.setView(choice, false, quality);
    }
    showStates(scene, states);
  },
  sizes(scene) {
    // Centers are 145 apart, from y = 1060 down to 190. The two largest need 60 + 80 = 140 of
    // that, so a size above 160 at the end calls for a wider step.
    for (const [i, size] of [60, 72, 84, 96, 108, 120, 160].entries()) {
      simpleItem(scene, { x: 320, y: 1060 - i * 145, size }).setView(gold);
    }
  },
  "rewards to earn": (scene) => {
    logIn();
    const states: Record<string, (item: CommonItem) => void> = {
      "to be earned": (item) => item.initWithStaticId(1, undefined, 500, ItemState.LOCK),
      "to be taken": (item) => item.initWithStaticId(2, undefined, 20, ItemState.CAN_RECEIVE),
      "in other words": (item) => {
        // The same id, count and state as "to be taken", so that the three flags at the end make
        // the whole difference between the two.
        item.initWithStaticId(2, undefined, 20, ItemState.CAN_RECEIVE, false, true, false);
      },
      taken: (item) => item.initWithStaticId(7, undefined, 5, ItemState.ALREADY_RECEIVE),
      "the boss's box": (item) => item.initWithStaticId(5, RewardType.RewardType_BoxType),
      box: (item) => item.initWithStaticId(2, RewardType.RewardType_BoxType, 3),
      "violet box": (item) => {
        // The quality goes in before the item is filled, so it is already known when
        // `initWithStaticId` runs.
        item.setQualityFrame(ItemQuality_Violet);
        item.initWithStaticId(3, RewardType.RewardType_BoxType);
      },
      "faster boxes": (item) => item.initWithStaticId(1, RewardType.RewardType_BagSpeedUp),
      choice: (item) => item.initWithStaticId(0, RewardType.RewardType_SelectCardBySelf),
      "card alone": (item) => item.initCardDataById(11010, 12),
      "new card": (item) => {
        item.showQualityEffect();
        item.initWithStaticId(11020);
        // Unlike the effect, which is asked for before the id is known, the flag of a new card is
        // set once the card is in.
        item.setNewCardFlagDisplay();
      },
      "won card": (item) => {
        item.showQualityEffect();
        item.initWithStaticId(13040, undefined, 8);
      },
    };
    for (const [i, [name, fill]] of Object.entries(states).entries()) {
      const item = commonItem(scene, placeInRow(i));
      fill(item);
      // Written after the filling, so that the name of the state replaces whatever name the
      // filling left there.
      item.lbl_item_name.text = name;
    }
  },
  "season rewards": (scene) => {
    // A score of 100 with 30 listed as received gives the steps below three situations: 30 is
    // listed, 60 and 100 are reached but not listed, 170 and 250 lie above the score.
    logIn({ rankData: { score: 100, maxScore: 100, gotSocreRewardId: [30] } });
    for (const [i, score] of [30, 60, 100, 170, 250].entries()) {
      const step = tab.Data.RankScoreRewardTableByScore.getValue(score);
      // The steps zigzag between x = 160 and x = 480, each 80 lower than the one before; the last
      // stands at y = 700.
      const item = seasonRewardItem(scene, { x: 160 + (i % 2) * 320, y: 1020 - 80 * i });
      // A score without a row in the table leaves its item in the scene unfilled.
      if (step) item.showStep(step);
    }
    const gifts = seasonItemRow(scene, SeasonGiftGroup, { x: 320, y: 480 });
    // Ids and types are matched by position. There is one type fewer than there are ids, so the
    // last id, a card, comes without one.
    gifts.initData([1, 2, 3, 11010], [0, 0, RewardType.RewardType_BoxType]);
    gifts.setCount([1200, 50, 1, 10]);
    const cards = seasonItemRow(scene, SeasonUnlockCardGroup, { x: 320, y: 300, size: 80 });
    cards.initData([11004, 11020]);
  },
  grades(scene) {
    for (const { Grade, GradeIcon, GradeNumberIcon } of tab.Data.RankGradeTable) {
      // Three grades a row: grade 4 has column 1 and row 1, so it stands at x = 320 and y = 740.
      const place = { x: 110 + (Grade % 3) * 210, y: 980 - Math.floor(Grade / 3) * 240 };
      const badge = starsNode(scene, place);
      const stars = Grade % 3;
      // The first two numbers add up to 2 for each grade: grade 3 passes 0 and 2, grade 5 passes 2
      // and 0. The flag at the end is true for grade 4 alone.
      badge.setView(stars, 2 - stars, GradeIcon, GradeNumberIcon, "season/star", Grade === 4);
    }
  },
  "what a box holds": (scene) => {
    logIn({ rankData: { score: 700 } });
    for (const [i, { BoxID }] of tab.Data.BoxTable.slice(0, 4).entries()) {
      boxShowNode(scene, { x: 92 + i * 152, y: 1040 }).initData(BoxID);
    }
    for (const [i, quality] of qualities.entries()) {
      qualityItem(scene, { x: 92 + i * 152, y: 890 }).initData(quality, 5 - i, i < 2 ? 1000 : 200);
      // Three lines fit side by side, so the fourth, i = 3, wraps to x = 115 and y = 710.
      const line = cardQualityCount(scene, { x: 115 + (i % 3) * 205, y: 780 - (i > 2 ? 70 : 0) });
      line.initData(quality, 5 - i, i < 2 ? 1000 : 200);
    }
    for (const [i, boxId] of [1, 4].entries()) {
      // One box stands near the left edge at 70, 600 and the other near the right at 570, 180, to
      // see the bubble at both sides. Inside this loop `box` is the node's component and hides the
      // reward of the same name.
      const box = boxShowNode(scene, { x: i === 0 ? 70 : 570, y: 600 - 420 * i });
      box.initData(boxId);
      boxBubble(scene).setTips(0, box.node, boxId);
    }
  },
  "list of rewards": (scene) => {
    const rewards = [
      [1, RewardType.RewardType_ItemType, 300],
      [11010, RewardType.RewardType_ItemType, 1],
      [3, RewardType.RewardType_BoxType, 1],
      [5, RewardType.RewardType_Emotion, 1],
    ] as const;
    for (const [i, [id, type, count]] of rewards.entries()) {
      rewardPfb(scene, placeInRow(i)).setRewardInfo(id, type, count, true);
      // The same reward again with the last flag turned off, exactly one row lower. This works
      // because there are four rewards; a fifth in the upper set would land on the first of the
      // lower set.
      rewardPfb(scene, placeInRow(i + 4)).setRewardInfo(id, type, count, false);
    }
  },
  ranking(scene) {
    lendTitleBadges();
    const rows = [1, 2, 3, 4, 1001].map((rank, i) => ({ rank, y: 1040 - 130 * i }));
    for (const { rank, y } of rows) {
      // Rank 4 stands for the other kind of ranking. The kind is baked into the prefab, and
      // `initData` below gets it back from `row.itemType`, so the two agree.
      const row = commonRankItem(rank === 4 ? KNIFE_THROWING : undefined).instantiate();
      row.node.setPosition(320, y);
      scene.addChild(row.node);
      // The ranks share out the edge cases: 2 has a long name and no alliance, 3 has a title, and
      // odd ranks get head 11020 where even ones get 11010.
      const roleData = new proto.RankingBaseRoleData({
        roleUUID: "somebody",
        roleName: rank === 2 ? "名字很长的召唤师" : "小明",
        headID: 11010 + 10 * (rank % 2),
        avatarFrame: 301,
        titleID: rank === 3 ? 101 : 0,
        allianceName: rank === 2 ? "" : "大富翁俱乐部",
        allianceIconIdx: rank,
      });
      row.setRank(rank);
      row.initData(roleData, 123456, row.itemType);
    }
  },
  "battle maps": (scene) => {
    for (const { ID: id } of tab.Data.BattleMapTable) {
      // Ids count from 1, hence the subtraction: map 4 gets column 1 and row 1. All four pictures
      // of a map use the same pair, so it has the same place in each block.
      const [column, row] = [(id - 1) % 2, Math.floor((id - 1) / 2)];
      picture(scene, `battleMap/${id}/big`, {
        x: 110 + 205 * column,
        y: 1050 - 160 * row,
        scale: 0.45,
      });
      picture(scene, `battleMap/${id}/wide`, {
        x: 110 + 205 * column,
        y: 420 - 115 * row,
        scale: 0.7,
      });
      picture(scene, `battleMap/${id}/small`, { x: 480 + 110 * column, y: 1050 - 160 * row });
      picture(scene, `battleMap/${id}/pet`, {
        x: 480 + 110 * column,
        y: 420 - 115 * row,
        scale: 0.4,
      });
    }
  },
  async "description in a bubble"(scene) {
    const item = simpleItem(scene, { x: 560, y: 700 });
    item.setView(gold);
    await showItemTips(gold, item.node);
  },
  "description of a farm item": () =>
    showItemTips(reward(RewardType.RewardType_ItemType, 25), runningScene()),
  "number of cards in a box": async () => {
    // The pop-up may come back empty, so the call after it is optional.
    const tips = await openPopup("prefab/SimpleBoxTipsLayer");
    tips?.setViewbyBoxID(3);
  },
  "contents of a box": (scene) => {
    logIn({ rankData: { score: 700 } });
    return showItemTips(reward(RewardType.RewardType_BoxType, 5), scene);
  },
  "contents of a core box": (scene) => {
    logIn();
    return showItemTips(reward(RewardType.RewardType_CoreBoxType, 1), scene);
  },
  "fixed contents of a box": (scene) =>
    showItemTips(reward(RewardType.RewardType_BoxType, 6), scene),
  async "boxes open faster"() {
    // Both ends are reckoned from the server's clock, so the sample looks the same on any day: the
    // new end is five hours away, the old one half an hour, which leaves 4.5 hours between them.
    logIn({ rankData: { score: 700, buffEndUTC: getServerUtcTime() + 5 * 3600 } });
    Role.Instance.setOldBufferEndUTC(getServerUtcTime() + 1800);
    const effect = await openPopup("prefab/UnlockAccelerateEffect");
    effect?.initData(1);
  },
} satisfies Samples;
