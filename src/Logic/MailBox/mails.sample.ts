/*
 * Supplies samples of the mail pop-ups: the box filled and empty, and a single mail with few or
 * many rewards. Each logs a player in and then hands made-up mails to the manager or to the opened
 * pop-up.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { operator } from "@/Update/operator";
import { MailManager } from "./MailManager";

const { MailState_AlreadyRead, MailState_AlreadyReceive, MailState_UnRead, MailState_UnReceive } =
  proto.MailState;
const DAY = 24 * 3600;

const reward = (rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardId, rewardCount });

/**
 * The age in days is also the id, so mails of one list need different ages. With 3, the mail has
 * id 3 and its reward stays valid for 27 more days. What is given in more overrides the defaults.
 */
function mail(mailTitle: string, days: number, more: Partial<proto.MailInfoData>) {
  const mailTimestamp = getServerUtcTime() - days * DAY;
  return new proto.MailInfoData({
    mailID: days,
    mailTitle,
    mailTimestamp,
    senderName: operator.gameName,
    iconID: 11010,
    rewardValidTime: mailTimestamp + 30 * DAY,
    mailContent: "亲爱的召唤师：\\n玩具们等你很久了！这里有一份见面礼，祝你旗开得胜。",
    ...more,
  });
}

/**
 * A function, so that ages count from the opening of a sample. In the box the unclaimed reward
 * comes first, then the unread mail, then the two handled ones by age.
 */
const mails = () => [
  mail("关于邮件", 1, { mailState: MailState_UnRead }),
  mail("赛季奖励", 3, { mailState: MailState_UnReceive, reward: [reward(2, 120), reward(1, 900)] }),
  mail("公会公告", 4, {
    mailState: MailState_AlreadyRead,
    iconID: 2,
    senderName: "星火",
    type: proto.MailType.MailType_Alliance,
  }),
  mail("月卡每日奖励", 9, { mailState: MailState_AlreadyReceive, reward: [reward(2, 40)] }),
];

async function open(list: readonly proto.MailInfoData[]): Promise<void> {
  logIn();
  // Needs the login before it, as the manager belongs to an account.
  MailManager.getInstance().setMails(list);
  await openPopup("prefab/MailBoxPopLayer");
}

export default {
  box: () => open(mails()),
  empty: () => open([]),
  "a mail": async () => {
    logIn();
    const letter = await openPopup("prefab/MailBoxContentPopLayer");
    letter?.initData(mails()[1]!);
  },
  "a long mail": async () => {
    logIn();
    const letter = await openPopup("prefab/MailBoxContentPopLayer");
    // Ids alternate between 1 and 2, while the counts run from 100 to 2000.
    const rewards = Array.from({ length: 20 }, (_, i) => reward(1 + (i % 2), 100 * i + 100));
    letter?.initData(mail("赛季奖励", 3, { mailState: MailState_UnReceive, reward: rewards }));
  },
} satisfies Samples;
