/*
 * Tells players why a mail or its reward can't be had.
 */
import type { Rows } from ".";

export default {
  TipsTable: {
    MailRewardReceived: "奖励已经领取过了",
    MailRewardPastDue: "奖励已经过期",
    MailRewardReceived_All: "没有可以领取的奖励",
    MailInexistence: "这封邮件已经不在了",
  },
} satisfies Rows;
