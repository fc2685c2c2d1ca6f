/*
 * Tests the requests for cards from the client's side, with the test in the server's place:
 * `receive` hands the client a message, `sent` takes one that it has sent and `unread` tells what
 * is left. Before each test a player logs in anew, an alliance with two members goes into the
 * cache and its page is opened and loaded. `hear` then brings in a request, and the checks read
 * the cells, labels and tips that come of it.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import type { Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, disconnect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { AllianceDataCacheManager } from "../AllianceDataCacheManager";
import { ChatSupportPfb, FOLDING } from "./ChatSupportPfb";
import type { HaveAlliancePagePfb } from "./HaveAlliancePagePfb";
import { haveAlliancePage } from "./haveAlliancePage.part";

const Given = proto.Msg_AllianceDonateCardRsp.ErrorCode;
const Requested = proto.Msg_AllianceCardRequestDonateRsp.ErrorCode;
/**
 * `enter` lists nine of the first and none of the second, so a request for the second stands grey.
 */
const [SPARE, SINGLE] = [11010, 11020];

let page: HaveAlliancePagePfb;

beforeAll(prepareClient);

/**
 * Also called in the middle of a test, as logging in again empties the list of requests.
 */
const enter = () =>
  logIn({
    allianceData: new proto.RoleAllianceData({ allianceID: "a1" }),
    donateData: new proto.AllianceDonateData(),
    items: [{ staticId: SPARE, count: 9 }],
  });

beforeEach(async () => {
  enter();
  connect();
  const info = new proto.AllianceInfo({
    baseInfo: new proto.AllianceBaseInfo({ allianceID: "a1", name: "星火" }),
    memberInfo: ["other", "third"].map(
      (roleID) => new proto.AllianceMemberInfo({ roleID, roleName: `${roleID}名` }),
    ),
  });
  // The cells get their names from this cache, so it is filled before any request is heard.
  AllianceDataCacheManager.getInstance().take(info);
  page = haveAlliancePage(emptyScene(), { left: 0, right: 0, top: 0, bottom: 0 });
  page.initData(info, true);
  // Past the page's second of loading, before which the list has no rows.
  await run(1.1);
});

/** As the server tells of it. */
async function hear(roleID: string, fields: Partial<proto.AllianceCardRequestInfo> = {}) {
  const requestTime = getServerUtcTime();
  // `fields` comes last and so wins over the defaults, which make an untouched request, 0 of 10,
  // for the card that the player can spare.
  const asked = { roleID, cardID: SPARE, curNumber: 0, maxNumber: 10, requestTime, ...fields };
  receive(Ptl.PushRequestSupportInfo, {
    cardRequestInfo: new proto.AllianceCardRequestInfo(asked),
  });
  await run(0.2);
}

/**
 * Cells with a negative `dataIndex` stand for no row and are left out. The rest are sorted, since
 * the order of the nodes needn't be that of the rows.
 */
const cells = (): ChatSupportPfb[] =>
  page.node
    .getAllBelow(ChatSupportPfb)
    .filter(({ dataIndex }) => dataIndex >= 0)
    .sort((one, other) => one.dataIndex - other.dataIndex);
const cellOf = (name: string): ChatSupportPfb =>
  cells().find(({ model }) => model.lbl_name.text === name)!;
const isGrey = ({ model }: ChatSupportPfb): boolean => model.node_card.spr_bg.node.grey;
const button = (cell: ChatSupportPfb): Node => cell.model.btn_support.node;

test("a member has one request; it follows each gift, also out of sight, and goes once it is full", async () => {
  await hear("other");
  await hear("third", { cardID: SINGLE });
  // Takes the place of the first request of `other` but goes to the end: 0/10 of `third` now comes
  // first, then 0/15.
  await hear("other", { maxNumber: 15 });
  expect(cells().map(({ model }) => model.lbl_progress.text)).toEqual(["0/10", "0/15"]);
  expect([isGrey(cellOf("third名")), isGrey(cellOf("other名"))]).toEqual([true, false]);

  // The gift arrives while the page is hidden and has to show once it is back.
  page.node.active = false;
  const gift = { applicantID: "other", donateID: Role.Instance.ID, cardID: SPARE };
  receive(Ptl.PushSupportInfo, { ...gift, curGainSupportCnt: 15 });
  page.node.active = true;
  await run(0.1);
  // A gift only updates the row, so the full request still stands there, grey and with a full bar.
  const full = cellOf("other名");
  expect(textOf(full.node)).toMatch(/15\/15\n(.*\n)*1\/4/);
  expect([full.model.progress_bar.progress, isGrey(full)]).toEqual([1, true]);

  // The request itself, told of as 15 of 15, is what takes the row away; that of `third` is left.
  await hear("other", { curNumber: 15, maxNumber: 15 });
  expect(cells()).toHaveLength(1);
  // Others may have gone while the player was away.
  enter();
  await hear("other");
  expect(cells().map(({ model }) => model.lbl_name.text)).toEqual(["other名"]);
});

test("somebody who has joined since gets a name once the members are known", async () => {
  // `new` isn't among the cached members, so the name is empty at first and the client asks for
  // the alliance again.
  await hear("new");
  expect(sent(Ptl.QueryAllianceInfoReq).allianceID).toBe("a1");
  const { baseInfo } = AllianceDataCacheManager.getInstance().allianceInfo!;
  const memberInfo = [new proto.AllianceMemberInfo({ roleID: "new", roleName: "新人" })];
  receive(Ptl.QueryAllianceInfoRsp, {
    allianceInfo: new proto.AllianceInfo({ baseInfo, memberInfo }),
  });
  // The answer alone brings the name; the request isn't heard a second time.
  expect(cellOf("新人")).toBeDefined();
});

test("one gift at a time, as far as the player's limits go; midnight lifts that of the day", async () => {
  await hear("other");
  const cell = cellOf("other名");
  tap(button(cell));
  // The second tap comes before an answer and must not send anything.
  tap(button(cell));
  expect(sent(Ptl.AllianceDonateCardReq)).toMatchObject({ cardID: SPARE, roleID: "other" });
  expect(unread()).not.toContain("AllianceDonateCardReq");
  // The button is free again.
  disconnect();
  connect();
  tap(button(cell));
  sent(Ptl.AllianceDonateCardReq);

  const { donateData } = Role.Instance.RoleData;
  // One gift of this card adds 1. The first answer makes it 14 of 15 and the button stays free;
  // the second reaches 15, and the button turns grey.
  donateData!.todayDonateScore = 13;
  receive(Ptl.AllianceDonateCardRsp, { applicantID: "other" });
  expect([donateData!.todayDonateScore, cell.lbl_score.text, isGrey(cell)]).toEqual([
    ...[14, "14/15", false],
  ]);
  receive(Ptl.AllianceDonateCardRsp, { applicantID: "other" });
  expect(isGrey(cell)).toBe(true);
  tap(button(cell));
  await run(0.1);
  expect(textOf("BlackTips")).toContain("今日支援积分已达上限");

  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay);
  expect([cell.lbl_score.text, isGrey(cell)]).toEqual(["0/15", false]);
  // The day's score is 0 again, but five gifts of the player to this one request use up its own
  // limit.
  const donateInfo = [
    new proto.AllianceCardDonateInfo({ donateRoleID: Role.Instance.ID, count: 5 }),
  ];
  await hear("other", { curNumber: 5, donateInfo });
  // Looked up anew, as the request that was just heard has replaced the earlier row.
  tap(button(cellOf("other名")));
  await run(0.1);
  expect(textOf("BlackTips")).toContain("该请求的支援次数已达上限");
  expect(unread()).not.toContain("AllianceDonateCardReq");
});

// The listener shows the tip for the result and returns before it adds to the score, so the label
// stays at 0/15.
test.each([
  [Given.CardNotEnough, "您没有多余的该卡牌"],
  [Given.DonateTopLimit, "该请求的支援次数已达上限"],
  [Given.DonateScoreTopLimit, "今日支援积分已达上限"],
])("refusal %i of a gift is told and changes nothing", async (result, text) => {
  await hear("other");
  receive(Ptl.AllianceDonateCardRsp, { applicantID: "other", result });
  await run(0.1);
  expect(textOf("BlackTips")).toContain(text);
  expect(cellOf("other名").lbl_score.text).toBe("0/15");
});

test("only one help is open, and a second press folds it up", async () => {
  await hear("other");
  await hear(Role.Instance.ID);
  // In the order in which they were heard: the member's request, then the player's.
  const [other, own] = cells();
  const open = () => [other!, own!].map(({ node_tip }) => node_tip.node.active);
  // Nobody can give to their own request.
  expect(button(own!).active).toBe(false);
  tap(other!.node.find("btn_help")!);
  // Waits until the folding is over, with a little to spare.
  await run(FOLDING + 0.1);
  expect(open()).toEqual([true, false]);
  own!.onClickHelp();
  await run(FOLDING + 0.1);
  expect(open()).toEqual([false, true]);
  // Two presses without a wait between them: the first folds it up, the second opens it again, so
  // it ends open.
  own!.onClickHelp();
  own!.onClickHelp();
  await run(FOLDING + 0.1);
  expect(open()).toEqual([false, true]);
});

test("common cards can be asked for, and then there is a pause", async () => {
  tap("btn_request");
  await run(0.5);
  const picker = openedPopup("prefab/AllianceSupportCardPfb")!;
  const shown = textOf(picker.layout_own_area);
  // Of the deck all but the violet one.
  expect(shown.match(/等级/g)).toHaveLength(4);
  expect(textOf(picker.layout_devil_area).match(/等级/g)).toHaveLength(1);
  tap(picker.layout_own_area.find("node_card_1")!);
  await run(0.5);
  tap("btn_confirm");
  await run(0.5);
  // Confirming closes the picker too, through the local message that the popup pushes.
  expect(openedPopup("prefab/AllianceSupportCardPfb")).toBeNull();
  expect(sent(Ptl.AllianceCardRequestDonateReq).cardID).toBeGreaterThan(0);

  // Three seconds ahead, so the label reads 3秒. The later run of four seconds goes past the end,
  // and the page's timer frees the button.
  const nextRequestUTC = getServerUtcTime() + 3;
  receive(Ptl.AllianceCardRequestDonateRsp, { result: Requested.Succeed, nextRequestUTC });
  expect([page.node_can_request.active, page.lbl_countdown.text]).toEqual([false, "3秒"]);
  tap("btn_request");
  await run(0.1);
  expect(textOf("BlackTips")).toContain("支援请求冷却中");
  await run(4);
  expect(page.node_can_request.active).toBe(true);
});
