import { ofAccount } from "@/Logic/Common/account/account";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

type Mail = proto.MailInfoData;

const { MailState_AlreadyRead, MailState_AlreadyReceive, MailState_UnReceive } = proto.MailState;

export const isHandled = ({ mailState }: Mail): boolean =>
  mailState === MailState_AlreadyRead || mailState === MailState_AlreadyReceive;

/** It carries a reward to claim. */
export const isDue = ({ mailState, reward }: Mail): boolean =>
  mailState === MailState_UnReceive && reward.length > 0;

/** Rewards to claim come first, then what is unread, then the rest; the newest of each first. */
const groupOf = (mail: Mail): number => (isHandled(mail) ? 2 : mail.reward.length > 0 ? 0 : 1);

/** What the server and others have written to the player. */
export class MailManager {
  static readonly getInstance = ofAccount(() => new MailManager());

  mails: readonly Mail[] = [];

  setMails(mails: readonly Mail[]): void {
    // What carries a reward and has lost its state belongs to none of the groups.
    this.mails = mails
      .filter((mail) => mail.reward.length === 0 || isHandled(mail) || isDue(mail))
      .sort((a, b) => groupOf(a) - groupOf(b) || b.mailTimestamp - a.mailTimestamp);
    const isNew = !this.mails.every(isHandled);
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewMail, isNew);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyMailStateChange);
  }

  remove(ids: readonly number[]): void {
    this.setMails(this.mails.filter(({ mailID }) => !ids.includes(mailID)));
  }

  /** The player has read them, or claimed what they bring. */
  handle(ids: readonly number[], state: proto.MailState): void {
    for (const mail of this.mails)
      if (ids.includes(mail.mailID) && !isHandled(mail)) mail.mailState = state;
    this.setMails(this.mails);
  }
}
