/*
 * Covers the mailbox from the greeting through claiming and removing to rewards that run out and a
 * box that is full. Mails come in through the login event or directly through sendMail, and
 * everything after that goes through the client's messages. Time is moved by pass, so that rewards
 * can expire within a test.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { sendMail } from "../players/mails";
import { boxReward, itemReward } from "../players/rewards";
import { TestPlayer } from "../TestPlayer";

const { MailState_UnRead, MailState_UnReceive } = proto.MailState;
const Claimed = proto.Msg_ReceiveMailRewardRsp.ErrorCode;
const ClaimedAll = proto.Msg_AutoReceiveMailRewardRsp.ErrorCode;
const [GOLD, DIAMOND] = [1, 2];
const DAY = 24 * 3600;

function mails(client: TestPlayer): proto.MailInfoData[] {
  client.send(Ptl.GetMailInfoListReq);
  return client.received(Ptl.GetMailInfoListRsp).mailInfoList;
}

const claim = (client: TestPlayer, mailID: number) => {
  client.send(Ptl.ReceiveMailRewardReq, { mailID });
  return client.received(Ptl.ReceiveMailRewardRsp).result;
};

test("two mails greet each player once; a reward is claimed once, and handled mails can be removed", () => {
  const client = new TestPlayer({ gold: 0 });
  // Leaving and coming back makes the login happen again, which is what sends the greeting and the
  // tip.
  client.leave();
  client.comeBack(false);
  expect(client.received(Ptl.PushNewMailTip).bNewMail).toBe(true);
  // Item 5 is what the greeting gives; its count is noted first, because only the difference of 2
  // belongs to the mail.
  const before = client.player.item(5)!.count;
  const [gift, letter] = mails(client);
  expect([mails(client).length, gift?.mailState, letter?.mailState]).toEqual([
    2,
    MailState_UnReceive,
    MailState_UnRead,
  ]);
  // The same mail is claimed twice and then an id that was never sent, so each of the three
  // results comes up once.
  expect([gift!.mailID, gift!.mailID, 99].map((id) => claim(client, id))).toEqual([
    Claimed.Succeed,
    Claimed.AlreadyReceive,
    Claimed.Inexistence,
  ]);
  expect(client.player.item(5)!.count - before).toBe(2);
  client.send(Ptl.ReadMailReq, { mailID: letter!.mailID });
  client.send(Ptl.RemoveReadMailReq);
  // Both go, though only the letter was read: a mail whose reward was claimed counts as handled as
  // well.
  expect(client.received(Ptl.RemoveReadMailRsp).mailIDList).toHaveLength(2);
  expect(mails(client)).toEqual([]);
  client.comeBack(false);
  // No second greeting may follow, and with the box empty there is nothing new to tell of.
  expect(client.received(Ptl.PushNewMailTip).bNewMail).toBe(false);
});

test("all rewards come at once, each box by itself; after a month they are gone", () => {
  const client = new TestPlayer({ gold: 0, diamond: 0 });
  const write = (...rewards: proto.RewardSimpleInfo[]) =>
    sendMail(client.player, { title: "t", content: "c", rewards });
  write(itemReward(GOLD, 5), boxReward(1));
  write(itemReward(DIAMOND, 7));
  client.send(Ptl.AutoReceiveMailRewardReq);
  const { rewardList, mailIDList } = client.received(Ptl.AutoReceiveMailRewardRsp);
  // The greeting is among them.
  expect([rewardList.length, mailIDList.length, client.player.role.diamond]).toEqual([2, 3, 7]);
  client.send(Ptl.AutoReceiveMailRewardReq);
  expect(client.received(Ptl.AutoReceiveMailRewardRsp).result).toBe(ClaimedAll.NotReceiveReward);

  write(itemReward(GOLD, 5));
  // The newest mail is the last in the list.
  const { mailID } = mails(client).at(-1)!;
  // This is one day more than the thirty for which rewards are kept.
  pass(31 * DAY);
  expect(claim(client, mailID)).toBe(Claimed.PastDue);
});

test("a full box loses only what was handled", () => {
  const client = new TestPlayer();
  const { MaxMailCount } = tab.Data.GetKeyValue_ConfigTable();
  const letter = mails(client).find(({ mailState }) => mailState === MailState_UnRead)!;
  client.send(Ptl.ReadMailReq, { mailID: letter.mailID });
  for (let i = 0; i < MaxMailCount; i++) sendMail(client.player, { title: "t", content: "c" });
  const ids = mails(client).map(({ mailID }) => mailID);
  // The box starts with the two greeting mails. Only the read letter makes room; the unclaimed
  // gift stays beside all the new mails, so the box holds one more than its maximum.
  expect([ids.length, ids.includes(letter.mailID)]).toEqual([MaxMailCount + 1, false]);
});

test("an alliance's gifts that have run out leave room for new ones", () => {
  const client = new TestPlayer();
  const type = proto.MailType.MailType_Alliance;
  const give = () =>
    sendMail(client.player, { type, title: "gift", content: "", rewards: [itemReward(GOLD, 5)] });
  // None of these is claimed, so only their running out can make room for the one sent a month
  // later.
  for (let i = 0; i < 50; i++) give();
  pass(31 * DAY);
  give();
  expect(mails(client).map(({ mailTitle }) => mailTitle)).toContain("gift");
});
