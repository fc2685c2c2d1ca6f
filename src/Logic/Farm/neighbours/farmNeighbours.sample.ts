/*
 * Opens the neighbours' pop-ups with made-up data, in place of a server. Each sample logs in,
 * waits for the pop-up and then sends the local message that its view listens for. That order
 * matters: the views start listening in onLoad, so a message sent earlier would be missed.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { logIn } from "@/testing/player";
import { farmManager } from "../FarmManager";

const { PickUp, SpeedUp } = proto.FarmRecodInfo.RecodState;

/**
 * The name serves as the id too, and the length of the alliance's name picks its icon: four
 * characters give 4, no alliance gives 0.
 */
const person = (roleName: string, headID: number, seasonScore: number, allianceName = "") =>
  new proto.FriendBaseInfo({
    roleID: roleName,
    roleName,
    headID,
    seasonScore,
    avatarFrame: 302,
    allianceName,
    allianceIconIdx: allianceName.length,
  });

const people = [
  person("小红", 14010, 1640, "星光学院"),
  person("守塔人阿刚", 13050, 820),
  person("不爱吃香菜的猫", 11010, 2103, "月下茶会"),
  person("Luna77", 13040, 1130),
  person("小明的爸爸", 12010, 64, "早睡早起"),
];

async function openFriends(count: number) {
  logIn();
  // Set before the pop-up opens, because the view reads today's pick-ups in onLoad.
  farmManager.selfFarmInfo = new proto.Msg_GetFarmInfoRsp({ stealCurTimes: 3, stealMaxTimes: 10 });
  const view = await openPopup("prefab/FarmFriendViewNode", { showAction: false });
  // Every other friend can be picked, starting with the first, so the filter has something to
  // hide.
  farmManager.friendList = people
    .slice(0, count)
    .map((baseInfo, i) => new proto.FarmFriendInfoData({ baseInfo, canPick: i % 2 === 0 }));
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_FriendList_Succeed);
  return view;
}

/**
 * Spreads the times widely: 40 seconds ago, then 3240, 25640, 86440 and 204840, which takes
 * timeAgo from under a minute to over two days.
 */
const ago = (i: number): number => getServerUtcTime() - 40 - 3200 * i ** 3;

const records = () =>
  people.map(({ roleID, roleName, allianceName }, i) => {
    // Odd entries are pick-ups, even ones speed-ups of 1440, 4320 and 7200 seconds, so both
    // sentences appear.
    const deed = i % 2 ? { pickUpAmount: 12 } : { farmSlotID: 2, speedUpTime: 1440 * (i + 1) };
    return new proto.FarmRecodInfo({
      state: i % 2 ? PickUp : SpeedUp,
      targetRoleID: roleID,
      targetName: roleName,
      targetAllianceName: allianceName,
      ...deed,
      opTime: ago(i),
    });
  });

export default {
  friends: () => openFriends(5),
  "no friends": () => openFriends(0),
  async "whom the player follows"() {
    const view = await openFriends(5);
    if (!view) return;
    view.tog2.checked = true;
    // Switching empties the rows and forgets that a list had come; the followed players and their
    // message must therefore come afterwards.
    view.onToggle();
    farmManager.followList = farmManager.friendList.slice(0, 2);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Refresh_Follow_status);
  },
  async visitors() {
    logIn();
    await openPopup("prefab/FarmVisiterViewNode", { showAction: false });
    const visits = people.map(
      (baseInfo, i) => new proto.FarmVisitRecordInfoData({ baseInfo, opTime: ago(i) }),
    );
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_FarmVisitRecordRsp, visits);
  },
  async records() {
    logIn();
    await openPopup("prefab/FarmRecordViewNode", { showAction: false });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_RecordList_Succeed, records());
  },
  async "nothing yet"() {
    logIn();
    await openPopup("prefab/FarmRecordViewNode", { showAction: false });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_RecordList_Succeed, []);
  },
} satisfies Samples;
