/*
 * Plays through the mailbox from tap to answer, with ServerInside as the other side. Each test
 * logs in a player of its own, opens the box and reads what the rows, the pop-ups and the red dot
 * show. Mails are put in with the server's own functions. After each tap, run lets time pass so
 * that its effects can be seen.
 */
import { beforeAll, expect, test } from "vitest";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { mailsOf, sendMail } from "../../../server/players/mails";
import { itemReward } from "../../../server/players/rewards";
import { MailInfoBar } from "./MailInfoBar";

beforeAll(prepareClient);

const hasMark = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.NewMail);

test("what is new stands first; rewards come once, however often they are asked for; the rest is removed", async () => {
  const server = new ServerInside();
  const player = await server.logIn("reader");
  sendMail(player, { title: "金币", content: "c", rewards: [itemReward(1, 50)] });
  await run(0.1);
  expect(hasMark()).toBe(true);
  const box = (await openPopup("prefab/MailBoxPopLayer"))!;
  await run(0.5);
  const rows = () => box.list_view.node.getAllBelow(MailInfoBar);
  const titles = () => rows().map(({ lbl_title }) => textOf(lbl_title.node));
  // One mail was sent but three are listed, so the other two were there from the login.
  expect([titles()[0], titles().length]).toEqual(["金币", 3]);

  const { gold } = player.role;
  const [first] = rows();
  for (let i = 0; i < 2; i++) tap(first!.btn_receive_reward.node);
  await run(1);
  // Two taps bring 50, not 100.
  expect(player.role.gold - gold).toBe(50);
  openedPopup("prefab/GetOneItem")?.hide();
  await run(0.5);
  // The claimed mail is the only handled one so far, so it has moved from the first place to the
  // last.
  expect(titles().at(-1)).toBe("金币");

  tap("receivedAll");
  await run(1);
  openedPopup("prefab/GetOneItem")?.hide();
  await run(0.5);
  // Claiming everything doesn't touch mails without a reward, so one with a red dot is left;
  // opening it marks it as read.
  const unread = rows().find(({ spr_red_dot }) => spr_red_dot.active)!;
  tap(unread.node);
  await run(0.5);
  openedPopup("prefab/MailBoxContentPopLayer")?.hide();
  await run(0.5);
  expect(hasMark()).toBe(false);

  tap("btn_clean");
  await run(0.5);
  tap("btn_confirm");
  await run(0.5);
  // By now all three were handled, so cleaning leaves nothing.
  expect([titles(), textOf(box.lbl_mail_count.node)]).toEqual([[], "0/100"]);
});

test("what was claimed unheard, or has gone meanwhile, can't be claimed any more", async () => {
  const server = new ServerInside();
  const player = await server.logIn("hasty");
  const box = (await openPopup("prefab/MailBoxPopLayer"))!;
  await run(0.5);
  const first = () => box.list_view.node.getBelow(MailInfoBar)!.btn_receive_reward;
  // This word stands beside the countdown, which shows only while a reward is unclaimed.
  expect(textOf(box.node)).toContain("剩余");
  server.delay = 1;
  tap(first().node);
  await run(0.5);
  // The cut comes at half the delay, before the answer is there. After reconnecting, the new list
  // has to show the claim.
  server.cut();
  server.delay = 0;
  await run(1);
  tap("btnReconnect");
  await run(3);
  expect(textOf(box.node)).not.toContain("剩余");

  // What comes while the player looks is listed and marked.
  sendMail(player, { title: "新邮件", content: "c", rewards: [itemReward(1, 50)] });
  await run(0.5);
  expect([textOf(box.node).includes("新邮件"), hasMark()]).toEqual([true, true]);
  // Empties the mails on the server only, so the box still offers one that is gone.
  mailsOf(player).splice(0);
  tap(first().node);
  await run(0.5);
  expect(textOf("BlackTips")).toContain("奖励已经过期");
  // The refused claim makes messages.ts ask for the list again, and that takes away both the row
  // and the mark.
  expect([textOf(box.node).includes("新邮件"), hasMark()]).toEqual([false, false]);
});

test("what a mail brings is shown and counted although the box has closed", async () => {
  const server = new ServerInside();
  const player = await server.logIn("impatient");
  sendMail(player, { title: "金币", content: "c", rewards: [itemReward(1, 50)] });
  const box = (await openPopup("prefab/MailBoxPopLayer"))!;
  await run(0.5);
  // Holds the answer back until the box is hidden. The listeners in messages.ts don't belong to
  // the box, so the reward still appears.
  server.delay = 1;
  tap(box.list_view.node.getBelow(MailInfoBar)!.btn_receive_reward.node);
  box.hide();
  await run(3);
  expect(openedPopup("prefab/GetOneItem")).not.toBeNull();
});

test("a mail tells for how many hours it opens boxes faster", async () => {
  const player = await new ServerInside().logIn("faster");
  const { RewardType_BagSpeedUp: rewardType } = tab.RewardType;
  const speedUp = new proto.RewardSimpleInfo({ rewardType, rewardId: 1, rewardCount: 1 });
  sendMail(player, { title: "加速", content: "c", rewards: [speedUp] });
  const box = (await openPopup("prefab/MailBoxPopLayer"))!;
  await run(0.5);
  // Looks at the whole tree because a badge may be active itself while the claim button above it
  // is hidden.
  const rows = () =>
    box.list_view.node.getAllBelow(MailInfoBar).filter(({ node_buff }) => node_buff.activeInTree);
  const told = () =>
    rows().map((row) => [row.lbl_title.text, row.lbl_buff_time.text, row.node_buff.grey]);
  expect(told()).toEqual([["加速", "1", false]]);
  rows()[0]!.onClickReceive();
  await run(0.5);
  // After the claim the hours stay, and the badge turns grey along with the button.
  expect(told()).toEqual([["加速", "1", true]]);
});
