/*
 * Samples of the page and the popups with which members ask each other for cards. The first joins
 * an alliance on a running server; the others call `belong`, which logs in a made-up player, fills
 * the alliance cache and adds messages and requests. That has to come before a page or popup
 * opens, because they read the role and the caches.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { enterServer } from "@/testing/enterServer";
import { logIn } from "@/testing/player";
import { AllianceDataCacheManager } from "../AllianceDataCacheManager";
import { ManagerAllianceInnerMsg } from "../ManagerAllianceInnerMsg";
import { ChatSupportPfb } from "./ChatSupportPfb";
import type { HaveAlliancePagePfb } from "./HaveAlliancePagePfb";
import { haveAlliancePage } from "./haveAlliancePage.part";
import { replaceAllianceSupportInfo } from "./requests";

/** Of the robots' alliances the one with the most room. All who open the page come there. */
const ROOMIEST = 19;

/** As in the lobby, between its bars. */
const sheet = { left: 8, right: 8, top: 140, bottom: 116 };

/** Null without a server. */
async function joinRobots(): Promise<proto.AllianceInfo | null> {
  if (!(await enterServer("support"))) return null;
  let number = ROOMIEST;
  // Each call takes the next lower number: ra19 first, then ra18, and ra1 at the last.
  const join = () => Net.request(Ptl.JoinAllianceReq, { allianceID: `ra${number--}` });
  return new Promise((resolve) => {
    // Set up before the first `join`, so that no answer is missed. An answer without
    // `allianceInfo` counts as a refusal and leads to the next alliance.
    Net.listen(Ptl.JoinAllianceRsp, ({ allianceInfo }) => {
      if (allianceInfo) resolve(allianceInfo);
      // It is full after a few visits.
      else if (number > 0) join();
    });
    join();
  });
}

/**
 * The player comes first. The first two are online, so the page counts three members and two
 * online.
 */
const members = (): proto.AllianceMemberInfo[] =>
  [Role.Instance.ID, "other", "third"].map(
    (roleID, i) =>
      new proto.AllianceMemberInfo({
        roleID,
        roleName: ["小明", "薄荷糖守塔人", "Luna77"][i]!,
        isOnline: i < 2,
      }),
  );

/** With a few requests. */
function belong(): proto.AllianceInfo {
  const allianceData = new proto.RoleAllianceData({ allianceID: "a1", allianceName: "星光守望者" });
  logIn({ allianceData, items: [{ staticId: 11010, count: 5 }] });
  const info = new proto.AllianceInfo({
    baseInfo: new proto.AllianceBaseInfo({
      allianceID: "a1",
      name: "星光守望者",
      icon: 3,
      level: 3,
    }),
    memberInfo: members(),
    score: 10627,
  });
  // Before the requests, as `replaceAllianceSupportInfo` looks up the names of those who ask in
  // this cache.
  AllianceDataCacheManager.getInstance().take(info);
  const { JoinAllianceMsg, AllianceLevelUp } = proto.GlobalMessageType;
  const news = [
    { msgType: JoinAllianceMsg, msgSenderName: "Luna77", senderUUID: "third" },
    { msgType: AllianceLevelUp, content: "3" },
  ];
  for (const one of news)
    ManagerAllianceInnerMsg.getInstance().pushChatMsg(new proto.AllianceMsgData(one));
  // Each `curNumber` stays below its `maxNumber`, since a full request would be dropped instead of
  // shown. The last is the player's own and so gets the other template.
  const asked: [roleID: string, cardID: number, curNumber: number, maxNumber: number][] = [
    ["third", 12041, 3, 6],
    ["other", 11010, 4, 15],
    [Role.Instance.ID, 11020, 7, 15],
  ];
  const requestTime = getServerUtcTime();
  for (const [roleID, cardID, curNumber, maxNumber] of asked)
    replaceAllianceSupportInfo(
      new proto.AllianceCardRequestInfo({ roleID, cardID, curNumber, maxNumber, requestTime }),
    );
  return info;
}

function openPage(scene: Node): HaveAlliancePagePfb {
  const info = belong();
  const page = haveAlliancePage(scene, sheet);
  // Fills the head, which a call with `isNew` false leaves alone.
  page.initData(info, true);
  // Without the wait.
  page.initData(info, false);
  return page;
}

export default {
  "with the server": async (scene) => {
    logIn();
    const info = await joinRobots();
    // Without a server an empty alliance takes its place.
    haveAlliancePage(scene, sheet).initData(info ?? new proto.AllianceInfo(), true);
  },
  "requests of members": (scene) => {
    openPage(scene);
  },
  "help on a request": (scene) => {
    // Presses help on the first request that is found beneath the page.
    openPage(scene).node.getBelow(ChatSupportPfb)?.onClickHelp();
  },
  "choosing a card": async () => {
    belong();
    (await openPopup("prefab/AllianceSupportCardPfb"))?.initData();
  },
  "asking for it": async () => {
    belong();
    // Relies on `logIn` giving the item with static id 11010 this uuid; with an unknown one the
    // popup would show no card.
    (await openPopup("prefab/ConfirmAllianceSupportPfb"))?.initData("item-11010");
  },
} satisfies Samples;
