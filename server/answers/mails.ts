/*
 * Greets new players by mail and answers the client's messages about its mailbox. The rules of the
 * box, such as when a reward runs out, are in players/mails; the handlers here ask it, hand out
 * what it releases and choose the result to report. Claiming always goes through claim, for one
 * mail as for all, and the rewards it returns still have to be given to the player.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { operator } from "@/Update/operator";
import { answer } from "../answer";
import { login } from "../occasions";
import { giveInGroups } from "../players/give";
import {
  claim,
  infoOf,
  mailsOf,
  read,
  removeHandled,
  sendMail,
  tellOfMail,
  wasSent,
} from "../players/mails";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";

const { MailState_UnReceive } = proto.MailState;
const Claimed = proto.Msg_ReceiveMailRewardRsp.ErrorCode;
const ClaimedAll = proto.Msg_AutoReceiveMailRewardRsp.ErrorCode;

/**
 * The flag is kept with the player and not read off the box, since the greeting mails may have
 * been removed by the next login.
 */
const greeted = keep<{ isGreeted: boolean }>({ isGreeted: false });

login.on((player) => {
  const greeting = greeted(player);
  if (!greeting.isGreeted) {
    sendMail(player, {
      title: `欢迎来到${operator.gameName}`,
      content: "亲爱的召唤师：\\n玩具们等你很久了！这里有一份见面礼，祝你旗开得胜。",
      rewards: [itemReward(proto.ConstItemID.CTI_AdvertTicket, 2)],
    });
    sendMail(player, {
      title: "关于邮件",
      content: "赛季、擂台赛和巅峰赛的奖励都会寄到这里。\\n奖励保留三十天，别忘了领取哦。",
    });
  }
  greeting.isGreeted = true;
  // The tip follows the greeting, so that a first login already tells of the two new mails.
  tellOfMail(player);
});

answer(Ptl.GetMailInfoListReq, (_message, player) => {
  player.send(Ptl.GetMailInfoListRsp, { mailInfoList: mailsOf(player).map(infoOf) });
});

answer(Ptl.ReadMailReq, ({ mailID }, player) => read(player, mailID));

answer(Ptl.ReceiveMailRewardReq, ({ mailID }, player) => {
  const mail = mailsOf(player).find(({ id }) => id === mailID);
  // If claim returns rewards, they are given at once. Otherwise the reason is worked out below:
  // still in the box means claimed already, gone but once sent means run out, and never sent means
  // there is no such mail.
  const rewards = claim(player, mailID);
  if (rewards) {
    player.send(Ptl.ReceiveMailRewardRsp, { mailID, reward: player.give(rewards) });
    return;
  }
  const missing = wasSent(player, mailID) ? Claimed.PastDue : Claimed.Inexistence;
  const result = mail ? Claimed.AlreadyReceive : missing;
  player.send(Ptl.ReceiveMailRewardRsp, { result, mailID });
});

answer(Ptl.AutoReceiveMailRewardReq, (_message, player) => {
  // filter makes a list of its own, so the ids are still at hand for the reply after claiming has
  // changed the mails' states.
  const due = mailsOf(player).filter(({ state }) => state === MailState_UnReceive);
  if (due.length === 0) {
    player.send(Ptl.AutoReceiveMailRewardRsp, { result: ClaimedAll.NotReceiveReward });
    return;
  }
  // A mail that yields nothing adds nothing to the rewards, though its id stays in the reply.
  const rewards = due.flatMap(({ id }) => claim(player, id) ?? []);
  player.send(Ptl.AutoReceiveMailRewardRsp, {
    mailIDList: due.map(({ id }) => id),
    rewardList: giveInGroups(player, rewards),
  });
});

answer(Ptl.RemoveReadMailReq, (_message, player) => {
  player.send(Ptl.RemoveReadMailRsp, { mailIDList: removeHandled(player) });
});
