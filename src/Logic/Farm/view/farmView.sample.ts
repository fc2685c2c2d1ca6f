/*
 * Stages the farm screen and its guide in ready-made states, one per entry of the exported object.
 * Most entries go through `show`, which logs a player in, chooses the farm, opens the popup and
 * only then fills `farmManager` and pushes the local messages that announce the data. The guide
 * entries open their popup directly and need no farm.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { type Farmland, farmOf } from "@/testing/farm";
import { logIn } from "@/testing/player";
import { farmManager } from "../FarmManager";

const { Protected, ProduceFinish } = proto.FarmProductInfo.FarmProductState;

function products(): Farmland["products"] {
  // One reading of the clock serves all nests, so their ends lie exactly 3000, 400 and 80000
  // seconds after the same moment.
  const now = getServerUtcTime();
  return [
    { productID: 3, finishTime: now + 3000, speedUpTimes: 2, canSpeedUp: true },
    { productID: 4, state: ProduceFinish, innerProductCount: 22, outProductCount: 9 },
    { productID: 2, state: Protected, protectTime: now + 400, innerProductCount: 8 },
    null,
    { productID: 6, finishTime: now + 80000, speedUpTimes: 5 },
  ];
}

const farmer = { roleName: "小明", farmName: "云朵牧场", farmLevel: 8, farmExp: 2700 };
const counts = { todayVisit: 12, totalLikes: 34, ProductionAddition: 5 };

/** Without a `farmerId` the player's own. `tell`: what the server tells besides. */
async function show(farmerId: string, farm: Farmland, tell = () => {}): Promise<void> {
  const { id } = logIn({ rankData: { historyMaxScore: 1500 } });
  // The farm has to be chosen before the popup opens. An empty `farmerId` is falsy and falls back
  // to the id that `logIn` has just given.
  farmManager.setFarmer(farmerId || id);
  const view = await openPopup("prefab/FarmViewNode", { showAction: false });
  view?.scheduleOnce(() => {
    // Later spreads win, so `farm` can override anything before it: the neighbour's empty
    // `farmName` replaces "云朵牧场", while `farmLevel` stays 8.
    const farmInfo = farmOf({ products: products(), ...farmer, ...counts, ...farm });
    farmManager.selfFarmInfo = new proto.Msg_GetFarmInfoRsp({ guideTrunk: 1 });
    farmManager.takeFarm(farmManager.getCurFarmer(), farmInfo);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FarmInfo_Back);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Refresh_Follow_status);
    tell();
  });
}

const visit = (roleID: string, headID: number) =>
  new proto.FarmVisitRecordInfoData({
    baseInfo: new proto.FriendBaseInfo({ roleID, headID, avatarFrame: 302 }),
  });

function tellOwner(): void {
  const { AIncomplete } = proto.ActivityRewardStatus;
  const gift = new proto.FarmRewardStatusCell({ id: 9, status: AIncomplete });
  farmManager.farmlvgiftInfo = new proto.Msg_FarmRewardHomeRsp({ list: [gift] });
  farmManager.checkFarmLvGiftRed();
  const activeTime = getServerUtcTime() + 86400 * 12;
  farmManager.setFarmRestoreInfo(new proto.Msg_GetFarmStoreInfoRsp({ activeTime, amount: 9 }));
  // Pairs each head with its index, which gives the ids visitor0, visitor1 and visitor2.
  const visits = [11010, 11020, 12010].map((head, i) => visit(`visitor${i}`, head));
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_FarmVisitRecordRsp, visits);
}

export default {
  own: () => show("", {}, tellOwner),
  neighbour: () => show("neighbour", { roleName: "小红", farmName: "" }),
  beach: () => show("neighbour", { skinID: 25 }),
  snow: () => show("", { skinID: 26 }),
  blossom: () => show("", { skinID: 27 }),
  autumn: () => show("", { skinID: 28 }),
  guide: () => openPopup("prefab/FarmGuideTrunkNode", { showAction: false }),
  async "guide, at its end"() {
    const guide = await openPopup("prefab/FarmGuideTrunkNode", { showAction: false });
    guide?.scheduleOnce(() => {
      for (let page = 0; page < 3; page++) guide.onRight();
    });
  },
} satisfies Samples;
