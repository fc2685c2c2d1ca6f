/*
 * Puts the collection and gift windows on display in prepared states, one sample per title. Most
 * samples log a player in, open a window and put made-up server data into `heroIllustrateManager`.
 * Gift samples then push the local message that follows a real answer, so the open window can read
 * the new state.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { openLobby, showPage } from "@/testing/lobby";
import { logIn } from "@/testing/player";
import { DAY, HeroIllustrate_getFirstDay } from "./giftDays.rules";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { redNode } from "./RedNode.part";

const { HeroGiftType_Prometheus, HeroGiftType_Skynet, HeroGiftType_Treasure } = tab.HeroGiftType;
const { HeroGiftType_EnergyBox } = tab.HeroGiftType;
const noAction = { showAction: false } as const;

/** All entries are open; the heroes have these levels, and 50 copies each. */
function collect(levels: Readonly<Record<number, number>>): void {
  // Object keys are strings, so `Number` restores the id: `{ 11000: 2 }` becomes `{ staticId:
  // 11000, level: 2, count: 50 }`.
  const items = Object.entries(levels).map(([id, level]) => ({
    staticId: Number(id),
    level,
    count: 50,
  }));
  logIn({ gold: 500, items, rankData: { historyMaxScore: 3000 } });
}

/**
 * Needs a player with heroes, so the samples call `collect` first. `claimed` holds the levels
 * whose reward is taken; left out, none is.
 */
async function openEntry(id: number, claimed: number[] = []): Promise<void> {
  // Replaces all entries with this one, before the window opens and `setView` fills it.
  heroIllustrateManager.baseData = new proto.Msg_HeroIllustrateInfoRsp({
    rewardIllustrates: [new proto.HeroIllustrateInfo({ id, rewardLvs: claimed })],
  });
  const entry = tab.Data.HeroIllustrateTableByID.getValue(id);
  const details = await openPopup("prefab/HeroIllustrateItem", noAction);
  // An id that the table lacks leaves the window open but unfilled.
  if (entry) details?.setView(entry);
}

/** The sign-in gift on a day after its purchase, or without one. */
async function openGift(day: number, signInDays: number[]): Promise<void> {
  logIn();
  // Day 1 is the day of purchase, so day 6 starts 5 days ago. Day 0 stands for no purchase and
  // gives 0 for both times. Days left out of `signInDays` count as missed: the sixth-day sample
  // lacks day 3.
  const startTimestamp = day > 0 ? getServerUtcTime() - (day - 1) * DAY : 0;
  const end = HeroIllustrate_getFirstDay({ startTimestamp }) + 14 * DAY;
  await openPopup("prefab/HeroIllustrateGiftNode", noAction);
  heroIllustrateManager.setGiftList([
    new proto.HeroGiftInfo({
      id: HeroGiftType_Prometheus,
      startTimestamp,
      endTimestamp: day > 0 ? end : 0,
      prometheus: new proto.HeroGiftPrometheusInfo({ signInDays }),
    }),
  ]);
  // Goes out after the list is stored, because it carries no data: listeners have to read the
  // manager.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGiftInfoRsp);
}

/** A gift bought the day before yesterday, of which some is taken. */
async function openBought(
  prefab: Parameters<typeof openPopup>[0],
  gift: Partial<proto.HeroGiftInfo>,
): Promise<void> {
  logIn();
  await openPopup(prefab, noAction);
  const now = getServerUtcTime();
  // The gift runs for 13 days in all, with 11 of them left.
  const times = { startTimestamp: now - 2 * DAY, endTimestamp: now + 11 * DAY };
  // `times` is spread last, so it wins over any times within `gift`.
  heroIllustrateManager.setGiftList([new proto.HeroGiftInfo({ ...gift, ...times })]);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroGiftInfoRsp);
}

export default {
  "all entries": () => {
    collect({ 11000: 2, 11001: 2, 11002: 2, 11050: 2, 12000: 3 });
    return openPopup("prefab/HeroIllustrateViewNode", noAction);
  },
  "entry with rewards to claim": () => {
    collect({ 11000: 6, 11001: 5, 11002: 5, 11050: 7 });
    return openEntry(2, [1]);
  },
  "entry with missing heroes": () => {
    collect({ 14130: 2, 14040: 1 });
    return openEntry(7);
  },
  "shop page": async () => {
    // The lobby has to be open before one of its pages can show.
    await openLobby({ rankData: { score: 400, historyMaxScore: 400 } });
    await showPage(NodeLayerName.ShopLayer);
  },
  "gift to buy": () => openGift(0, []),
  "gift on its sixth day": () => openGift(6, [1, 2, 4, 5]),
  "gift with its final reward": () => openGift(14, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14]),
  "energy boxes": () =>
    openBought("prefab/HeroGiftEnergyBoxViewNode", {
      id: HeroGiftType_EnergyBox,
      energy: new proto.HeroGiftEnergyBoxInfo({ rewards: [1, 13, 14] }),
    }),
  "what an energy box holds": () => openPopup("prefab/HeroGiftEnergyBoxInfoNode", noAction),
  "treasure to buy": () => {
    // No gift list is set here, unlike in the sample below that goes through `openBought`.
    logIn();
    return openPopup("prefab/HeroGiftTreasureViewNode", noAction);
  },
  treasure: () =>
    openBought("prefab/HeroGiftTreasureViewNode", {
      id: HeroGiftType_Treasure,
      treasure: new proto.HeroGiftTreasureInfo({ rewards: [2, 7] }),
    }),
  "what the treasure holds": () => openPopup("prefab/HeroGiftTreasureRuleNode", noAction),
  skynet: () =>
    openBought("prefab/HeroSkynetViewNode", {
      id: HeroGiftType_Skynet,
      skynet: new proto.HeroGiftSkynetInfo({ rewards: [2, 7, 18], leftRewardCount: 3 }),
    }),
  "question before diamonds are spent": async () => {
    const question = await openPopup("prefab/HeroIllustrateGiftNode_itemSign_BuQian", noAction);
    // The callback is empty, so calling it changes nothing in the sample.
    question?.setInfo(50, () => {}, "钻石获得补签奖励？");
  },
  // Draws straight into the scene without a window: the three signs stand at x 160, 320 and 480.
  signs: (scene: Node) => {
    for (const type of [1, 2, 3]) redNode(scene, { x: 160 * type, y: 568 }).setSign(type);
  },
} satisfies Samples;
